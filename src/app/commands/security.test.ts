import { describe } from 'vitest';
import { testSecurity } from '../testing/securityTests';

describe('the secrets of a vault in an encrypted database', testSecurity);
