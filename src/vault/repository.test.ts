import { describe } from 'vitest';
import { vaultRepository } from './repository';
import { testRepository } from './testing/repositoryTests';

describe('the vault in an encrypted database', () => testRepository(vaultRepository));
