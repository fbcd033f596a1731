import * as fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { minorToDecimal, sumMoney } from '../localization/money';
import { applyCategoryAction } from './categories/actions';
import { renameCategory } from './categories/identities';
import { sharedCategoryItems } from './categories/sharedCategories';
import { applyTransactionInput } from './entries/applyTransactionInput';
import { deleteMovement, restoreMovement } from './entries/deletion';
import { nextRevision } from './entryFields';
import { omit } from './fields';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from './snapshot/canonical';
import { deepFreeze } from './testing/deepFreeze';
import { anyWallets } from './testing/generatedWallets';
import { testInput } from './testing/records';
import { testSnapshot } from './testing/TestVault';
import type { Transaction, VaultSnapshot, Wallet } from './types';

// Hundreds of wallets take their time on a busy machine.
vi.setConfig({ testTimeout: 30_000 });

/** Every wallet that was entered through the ledger can be written; frozen, because no operation may change its input. */
const anySnapshot: fc.Arbitrary<VaultSnapshot> = anyWallets.map((wallets) =>
  deepFreeze(canonicalSnapshotForWrite(testSnapshot(wallets[0] as Wallet, wallets))),
);

const walletsOf = (snapshot: VaultSnapshot) => snapshot.wallets as readonly Wallet[];

test('whatever people enter can be written, read back and written again unchanged', async () => {
  await fc.assert(
    fc.property(anySnapshot, (snapshot) => {
      assertSnapshotAdmissible(snapshot);
      const again = canonicalSnapshotForWrite(snapshot);
      for (const [index, wallet] of walletsOf(again).entries()) expect(wallet).toBe(snapshot.wallets?.[index]);
      const read = canonicalSnapshotForWrite(JSON.parse(JSON.stringify(snapshot)));
      expect(JSON.stringify(read)).toBe(JSON.stringify(snapshot));
    }),
  );
});

test('the shares of an entry add up to it, in both currencies', async () => {
  await fc.assert(
    fc.property(anySnapshot, (snapshot) => {
      const entries = walletsOf(snapshot).flatMap(({ transactions }) => transactions);
      for (const { splits, amount, originalAmount } of entries) {
        if (!splits) continue;
        expect(sumMoney(splits.map((share) => share.amount))).toBe(amount);
        expect(sumMoney(splits.map((share) => share.originalAmount))).toBe(originalAmount);
      }
    }),
  );
});

test('an entry that gets another name keeps its money to the last digit of its rate', async () => {
  await fc.assert(
    fc.property(anySnapshot, fc.nat(), ({ wallet }, seed) => {
      const editable = wallet.transactions.filter(
        ({ action, needsRateReview }) => action !== 'moved' && action !== 'adjusted' && !needsRateReview,
      );
      const entry = editable[seed % editable.length];
      if (!entry) return;
      const { originalAmount, originalCurrency, action, type, category, memo, date, status } = entry;
      const amountText = minorToDecimal(originalAmount, originalCurrency);
      const fields = {
        action,
        type,
        category,
        memo,
        date,
        status: status === 'posted' ? status : 'pending_confirmation',
      } as const;
      const rate = { exchangeRate: entry.exchangeRate, rateText: entry.rateText };
      const input = testInput(wallet, { ...fields, ...rate, amountText, currency: originalCurrency, name: 'Renamed' });
      const { entry: renamed } = applyTransactionInput(wallet, input, entry.id);
      const { updatedAt, rateUse, ...rest } = renamed as Transaction;
      expect({ ...rest, rateUse: rateUse?.origin }).toEqual({
        ...omit(entry, ['updatedAt']),
        rateUse: entry.rateUse?.origin,
        title: 'Renamed',
        revision: nextRevision(entry),
      });
    }),
  );
});

test('a deletion that is undone leaves the same entries and a valid vault', async () => {
  await fc.assert(
    fc.property(anySnapshot, fc.nat(), (snapshot, seed) => {
      const wallets = walletsOf(snapshot);
      const entries = wallets.flatMap(({ transactions, settings }) =>
        transactions.map(({ id }) => [settings.walletId, id]),
      );
      const [walletId = '', entryId = ''] = entries[seed % entries.length] ?? [];
      if (!entryId) return;
      const { wallets: left, deleted } = deleteMovement(wallets, walletId, entryId, seed % 2 === 0, 'device');
      const restored = restoreMovement(deepFreeze(left), deleted);
      for (const state of [left, restored]) canonicalSnapshotForWrite(testSnapshot(state[0] as Wallet, state));
      const ids = (list: readonly Wallet[]) => list.flatMap((wallet) => wallet.transactions.map(({ id }) => id)).sort();
      expect(ids(restored)).toEqual(ids(wallets));
    }),
  );
});

test('categories can be renamed and merged in any wallet, and no money is lost', async () => {
  await fc.assert(
    fc.property(anySnapshot, fc.nat(), fc.nat(), (snapshot, from, to) => {
      const { wallet } = snapshot;
      const items = sharedCategoryItems(wallet);
      const [source, target] = [from, to].map((seed) => items[seed % items.length]);
      if (!source || !target || source === target) return;
      const renamed = renameCategory(wallet, source.id, 'Odds and ends');
      const merge = { kind: 'merge', id: source.id, targetId: target.id, shared: true } as const;
      const merged = applyCategoryAction(wallet, { ...merge, basis: JSON.stringify(wallet) });
      for (const changed of [renamed, merged]) {
        const wallets = walletsOf(snapshot).map((other) => (other === wallet ? changed : other));
        canonicalSnapshotForWrite(testSnapshot(changed, wallets));
        expect(changed.transactions.map(({ amount }) => amount)).toEqual(
          wallet.transactions.map(({ amount }) => amount),
        );
      }
      expect(sharedCategoryItems(merged).map(({ name }) => name)).not.toContain(source.name);
    }),
  );
});
