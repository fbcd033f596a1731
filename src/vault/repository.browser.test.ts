import { beforeAll, describe } from 'vitest';
import { vaultRepository } from './repository';
import { acquireTab } from './tabAccess';
import { testRepository } from './testing/repositoryTests';

beforeAll(acquireTab);
describe('the vault in the browser', () => testRepository(vaultRepository));
