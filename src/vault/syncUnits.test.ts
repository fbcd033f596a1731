import { expect, test } from 'vitest';
import type { VaultSnapshot } from '../ledger/types';
import { assertSyncDelta, type SyncUnitKey, snapshotFromUnits, syncPrints, syncUnits, unitPrint } from './syncUnits';

const DAMAGED = 'The cloud sync history is incomplete or damaged.';

function wallet(walletId: string, ids: readonly string[]) {
  const records = ids.map((id) => ({ id }));
  const tombstones = ids.map((entityId) => ({ entityType: 'entry', entityId }));
  return { settings: { walletId }, transactions: records, recurringEntries: records, budgets: records, tombstones };
}

function snapshot(...wallets: object[]): VaultSnapshot {
  return { profile: { id: 'p' }, wallets, wallet: wallets[0], savedAt: 'then' } as unknown as VaultSnapshot;
}

test('a snapshot survives being cut into units, in whatever order they come back', () => {
  const units = syncUnits(snapshot(wallet('w2', ['b', 'é', 'a', 'B']), wallet('w1', [])));
  expect([...units.keys()].slice(0, 3)).toEqual(['p', 'w/w2', 'w/w2/e/b']);
  expect(units.size).toBe(1 + 2 + 4 * 4);
  const sorted = [wallet('w1', []), wallet('w2', ['B', 'a', 'b', 'é'])];
  const rebuilt = { ...snapshot(...sorted), activeWalletId: 'w1', savedAt: 'now' };
  expect(snapshotFromUnits(units, 'now')).toEqual(rebuilt);
  expect(snapshotFromUnits(new Map([...units].reverse()), 'now')).toEqual(rebuilt);
});

test('units without a head, a profile or a wallet are refused', () => {
  const whole = syncUnits(snapshot(wallet('w1', ['a'])));
  for (const missing of ['p', 'w/w1'] as const) {
    const units = new Map(whole);
    units.delete(missing);
    expect(() => snapshotFromUnits(units, 'now')).toThrow(DAMAGED);
  }
  expect(() => snapshotFromUnits(new Map([['p', {}]]), 'now')).toThrow(DAMAGED);
});

test('a changed record changes its own print alone', async () => {
  const before = await syncPrints(syncUnits(snapshot(wallet('w1', ['a', 'b']))));
  const edited = wallet('w1', ['a', 'b']);
  edited.transactions = [{ id: 'a', title: 'Lunch' } as { id: string }, { id: 'b' }];
  const after = await syncPrints(syncUnits(snapshot(edited)));
  expect([...after.keys()].filter((key) => after.get(key) !== before.get(key))).toEqual(['w/w1/e/a']);
});

test('the print is the beginning of the digest of the sorted text', () => {
  // SHA-256 of {"10":1,"9":[null,"\ud800"]} with the lone surrogate written as an escape.
  expect(unitPrint({ 9: [undefined, '\ud800'], 10: 1, gone: undefined })).toBe('bd486956611bcf5f73b0d78e8aff398a');
});

test.each<[string, boolean]>([
  ['p', true],
  ['', false],
  ['p/more', false],
  [`w/${'x'.repeat(128)}`, true],
  [`w/${'x'.repeat(129)}`, false],
  ['w/w1/e/any/text\nof any kind', true],
  ['w/w1/x/a', false],
  ['w/w1/e/', false],
  [`w/w1/d/${'x'.repeat(301)}`, false],
])('the key %j: %s', (key, accepted) => {
  for (const delta of [
    { set: [[key, {}]], remove: [] },
    { set: [], remove: [key] },
  ]) {
    if (accepted) expect(() => assertSyncDelta(delta)).not.toThrow();
    else expect(() => assertSyncDelta(delta)).toThrow(DAMAGED);
  }
});

test.each([
  undefined,
  { set: [] },
  { set: [['p', 5]], remove: [] },
  { set: [['p', null]], remove: [] },
  { set: [['p' as SyncUnitKey, {}, {}]], remove: [] },
])('%j is no set of changes', (delta) => {
  expect(() => assertSyncDelta(delta)).toThrow(DAMAGED);
});
