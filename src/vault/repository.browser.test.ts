/*
 * Runs the shared suites for the repository and the sync state in the browser. `acquireTab` comes
 * before both, because the web repository asserts its lease before it touches storage.
 */
import { beforeAll, describe } from 'vitest';
import { vaultRepository } from './repository';
import * as syncState from './syncState';
import { acquireTab } from './tabAccess';
import { testRepository } from './testing/repositoryTests';
import { testSyncState } from './testing/syncStateTests';
import * as vaultNotes from './vaultNotes';

beforeAll(acquireTab);
describe('the vault in the browser', () => testRepository(vaultRepository));
describe('the sync state in the browser', () => testSyncState(vaultRepository, syncState, vaultNotes));
