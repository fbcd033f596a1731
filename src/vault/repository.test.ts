/*
 * Runs the shared suites for the repository and the sync state on the encrypted database, whose
 * repository asserts no lease, so no tab is acquired first.
 */
import { describe } from 'vitest';
import { vaultRepository } from './repository';
import * as syncState from './syncState';
import { testRepository } from './testing/repositoryTests';
import { testSyncState } from './testing/syncStateTests';
import * as vaultNotes from './vaultNotes';

describe('the vault in an encrypted database', () => testRepository(vaultRepository));
describe('the sync state in an encrypted database', () => testSyncState(vaultRepository, syncState, vaultNotes));
