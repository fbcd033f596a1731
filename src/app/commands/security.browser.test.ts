import { beforeAll, describe } from 'vitest';
import { acquireTab } from '../../vault/tabAccess';
import { testSecurity } from '../testing/securityTests';

beforeAll(acquireTab);
describe('the secrets of a vault in the browser', testSecurity);
