import { assert, asyncProperty, constantFrom, nat } from 'fast-check';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { VaultSnapshot } from '../../ledger/types';
import { openBrowserDatabase, WEB_STORE_NAME } from '../../platform/browserDatabase';
import type { DataKey, VaultHeader } from '../keys';
import { openJson } from '../recordCipher';
import { WEB_RECORD_PREFIX } from './recordLists';
import { WEB_ROLLBACK_KEY } from './rollbackJournal';
import { readEntriesAhead, WEB_HEAD_KEY } from './sealedEntries';
import {
  deleteWebSnapshot,
  hasWebSnapshot,
  readWebSnapshot,
  rollbackWebSnapshot,
  sealWebVault,
  writeWebSnapshot,
} from './webStore';

const dataKey = new Uint8Array(32).fill(7) as DataKey;
const header = { vaultId: 'vault-0123456789' } as VaultHeader;

const entry = (id: string, title = id) => ({ id, title, revision: 1 });
const deletion = (entityId: string) => ({ entityType: 'entry', entityId, revision: 2 });

/** Only what the store looks at; it takes the rest of a record as it is. */
function vault(changes: object = {}): VaultSnapshot {
  const wallet = {
    settings: { walletId: 'w1', walletName: 'Home' },
    transactions: [entry('b'), entry('a')],
    recurringEntries: [entry('rent')],
    budgets: [entry('food')],
    tombstones: [deletion('old')],
    ...changes,
  };
  const snapshot: unknown = { profile: { id: 'p' }, savedAt: 'now', activeWalletId: 'w1', wallet, wallets: [wallet] };
  return snapshot as VaultSnapshot;
}

async function write(snapshot: VaultSnapshot, { journal = false, into = header } = {}) {
  await writeWebSnapshot(await openBrowserDatabase(), dataKey, into, snapshot, journal);
}

const read = async () => readWebSnapshot(await openBrowserDatabase(), dataKey, header);

async function entries(): Promise<Map<string, string>> {
  const database = await openBrowserDatabase();
  const { store } = database.transaction(WEB_STORE_NAME);
  const [keys, values] = await Promise.all([store.getAllKeys(), store.getAll()]);
  database.close();
  return new Map(keys.map((key, index) => [key, values[index] as string]));
}

async function change(key: string, value: string | undefined) {
  const database = await openBrowserDatabase();
  await (value === undefined ? database.delete(WEB_STORE_NAME, key) : database.put(WEB_STORE_NAME, value, key));
  database.close();
}

/** Each seal draws a fresh nonce, so an entry that was written again differs. */
async function rewrittenBy(action: () => Promise<void>): Promise<string[]> {
  const before = await entries();
  await action();
  const after = await entries();
  return [...after.keys()].filter((key) => before.get(key) !== after.get(key));
}

const entryKey = (id: string) => `${WEB_RECORD_PREFIX}w1/e/${id}`;

beforeEach(async () => deleteWebSnapshot(await openBrowserDatabase()));

describe('a stored vault', () => {
  test('reads back as it was written, with or without a list of wallets', async () => {
    expect(await read()).toBeUndefined();
    const { wallets: _, ...single } = vault();
    for (const snapshot of [vault(), single]) {
      await write(snapshot);
      expect(await read()).toEqual(snapshot);
    }
  });

  test('that was read ahead opens without another look at its records, unless it has changed since', async () => {
    await write(vault());
    await readEntriesAhead();
    const looks = vi.spyOn(IDBObjectStore.prototype, 'getAll');
    expect(await read()).toEqual(vault());
    expect(looks).not.toHaveBeenCalled();
    looks.mockRestore();

    await readEntriesAhead();
    const edited = vault({ transactions: [entry('new')] });
    await write(edited);
    expect(await read()).toEqual(edited);
  });

  test('names its records in the head by their keys', async () => {
    await write(vault({ budgets: undefined }));
    const { wallet, wallets, ...members } = vault();
    expect(await openJson(dataKey, header.vaultId, (await entries()).get(WEB_HEAD_KEY), 'head')).toEqual({
      snapshot: { ...members, active: 'w1', multiple: true },
      wallets: [
        {
          settings: wallet.settings,
          records: {
            transactions: [entryKey('b'), entryKey('a')],
            recurringEntries: [`${WEB_RECORD_PREFIX}w1/r/rent`],
            tombstones: [`${WEB_RECORD_PREFIX}w1/d/entry:old`],
          },
        },
      ],
    });
  });

  test('with the very entries of another reads back as itself', async () => {
    const { wallet } = vault();
    await write(vault());
    const copy = vault({ ...wallet, settings: { ...wallet.settings, walletId: 'w2' } });
    await write({ ...copy, wallets: [wallet, copy.wallet] });
    expect(await read()).toEqual({ ...copy, wallets: [wallet, copy.wallet] });
    await write(copy);
    expect(await read()).toEqual(copy);
    expect((await entries()).size).toBe(6);
  });

  test('writes the head and the changed records alone', async () => {
    await write(vault());
    const loaded = (await read()) as VaultSnapshot;
    expect(await rewrittenBy(() => write(loaded))).toEqual([WEB_HEAD_KEY]);
    const edited = vault({ transactions: [entry('new'), entry('b', 'Lunch')] });
    expect(await rewrittenBy(() => write(edited))).toEqual([WEB_HEAD_KEY, entryKey('b'), entryKey('new')]);
    expect(await read()).toEqual(edited);
    expect((await entries()).has(entryKey('a'))).toBe(false);
  });

  test('is written whole for another vault and after a failed write', async () => {
    await write(vault());
    const other = { vaultId: 'vault-9876543210' } as VaultHeader;
    expect(await rewrittenBy(() => write(vault(), { into: other }))).toHaveLength(6);
    await expect(write(vault({ transactions: [entry('a'), 1n] }), { into: other })).rejects.toThrow();
    expect(await rewrittenBy(() => write(vault(), { into: other }))).toHaveLength(6);
  });

  test('tells why the browser refused an entry', async () => {
    await write(vault());
    const refusing = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (
      this: IDBObjectStore,
      ...put
    ) {
      return this.add(...put); // fails, since the entry is there
    });
    await expect(write(vault())).rejects.toMatchObject({ name: 'ConstraintError' });
    refusing.mockRestore();
  });

  test.each([{ transactions: [entry('a'), entry('a')] }, { tombstones: [deletion('old'), deletion('old')] }])(
    'with two records of one id is refused',
    async (lists) => {
      const error = 'The vault has two records with the same id. No changes were saved.';
      await expect(sealWebVault(dataKey, header, vault(lists))).rejects.toThrow(error);
    },
  );
});

describe('a damaged store', () => {
  beforeEach(() => write(vault()));

  test.each([entryKey('a'), WEB_HEAD_KEY])('that lacks %s is a vault, but refused', async (key) => {
    await change(key, undefined);
    expect(await hasWebSnapshot(await openBrowserDatabase())).toBe(true);
    await expect(read()).rejects.toThrow('The browser vault is incomplete or damaged.');
  });

  test('with records in each other’s place, or one of another vault, does not open', async () => {
    const stored = await entries();
    await change(entryKey('a'), stored.get(entryKey('b')));
    await expect(read()).rejects.toThrow();
    const foreign = new Map(await sealWebVault(dataKey, { vaultId: 'vault-9876543210' } as VaultHeader, vault()));
    await change(entryKey('a'), foreign.get(entryKey('a')));
    await expect(read()).rejects.toThrow();
  });
});

test('whatever is done to one entry, the vault is refused or reads back the same', { timeout: 60_000 }, async () => {
  await write(vault());
  const whole = await entries();
  const damages = {
    change: (text: string, at: number, digit: string) => text.slice(0, at) + digit + text.slice(at + 1),
    cut: (text: string, at: number) => text.slice(0, at),
    remove: (text: string, at: number, digit: string) =>
      text.slice(0, at) + text.slice(at + Number.parseInt(digit, 16)),
    insert: (text: string, at: number, digit: string) => text.slice(0, at) + digit + text.slice(at),
    repeat: (text: string, at: number) => text + text.slice(at),
    exchange: (_: string, at: number) => [...whole.values()][at % whole.size] as string,
  };
  const isRefusedOrSame = asyncProperty(
    constantFrom(...whole),
    constantFrom(...Object.values(damages)),
    nat(),
    constantFrom(...'0123456789abcdefFg'),
    async ([key, text], damage, place, digit) => {
      await change(key, damage(text, place % text.length, digit));
      const found = await read().catch(() => 'refused');
      await change(key, text);
      expect(['refused', vault()]).toContainEqual(found);
    },
  );
  await assert(isRefusedOrSame, { numRuns: 600 });
});

describe('a journalled write', () => {
  const other = vault({ transactions: [entry('restored')] });

  test('is undone to the very entries that stood before, once', async () => {
    await write(vault());
    const before = await entries();
    await write(other, { journal: true });
    await write(vault({ transactions: [] }));
    await rollbackWebSnapshot(await openBrowserDatabase());
    expect(await entries()).toEqual(before);
    await rollbackWebSnapshot(await openBrowserDatabase());
    expect(await entries()).toEqual(before);
  });

  test('is undone whole when its journal takes several parts', async () => {
    const long = 'x'.repeat(700_000);
    await write(vault({ transactions: ['a', 'b', 'c', 'd'].map((id) => entry(id, long + id)) }));
    const before = await entries();
    await write(other, { journal: true });
    expect([...(await entries()).keys()].filter((key) => key.startsWith(WEB_ROLLBACK_KEY))).toHaveLength(2);
    await rollbackWebSnapshot(await openBrowserDatabase());
    expect(await entries()).toEqual(before);
  });

  test('of an earlier version, with its journal in one piece, is undone', async () => {
    await write(vault());
    const before = await entries();
    await write(other);
    await change(WEB_ROLLBACK_KEY, JSON.stringify({ version: 2, records: [...before] }));
    await rollbackWebSnapshot(await openBrowserDatabase());
    expect(await entries()).toEqual(before);
  });

  test('leaves a damaged journal and the store alone', async () => {
    await write(vault());
    await change(WEB_ROLLBACK_KEY, JSON.stringify({ version: 2, records: [[WEB_HEAD_KEY, 5]] }));
    const before = await entries();
    await expect(rollbackWebSnapshot(await openBrowserDatabase())).rejects.toThrow(
      'Browser rollback journal is invalid.',
    );
    expect(await entries()).toEqual(before);
  });
});
