/** What people do over weeks, step by step through the commit pipeline and the written form. */
import { expect, test } from 'vitest';
import { ledgerSummary } from './balances';
import { prepareBudgets } from './budgets/prepareBudgets';
import { queryBudgetProgress } from './budgets/progress';
import { renameCategory } from './categories/identities';
import { prepareRecurringCatchUp } from './recurring/catchUp';
import { replaceRecurringRules, scheduleRecurringPrice } from './recurring/schedules';
import { testInput, testWallet } from './testing/records';
import { TestVault } from './testing/TestVault';
import type { DateKey, Transaction, Wallet } from './types';
import { copyWallets } from './wallet/copies';
import { normalizeWalletState } from './wallet/create';
import { planWalletMerge, resolveWalletMerge } from './wallet/merge';
import { previewWalletRemoval, removeReviewedWallet } from './wallet/removal';
import { captureWalletContext } from './walletContext';

const brief = ({ date, status, amount }: Transaction) => `${date} ${status} ${amount}`;
const spend = (vault: TestVault, amountText: string, date: DateKey, fields = {}) =>
  vault.commands().saveTransaction(testInput(vault.snapshot.wallet, { amountText, date, ...fields }));

test('a schedule begun on the 31st is caught up, gets dearer, is deleted from one day on and brought back', () => {
  const vault = new TestVault(testWallet());
  const entries = () => vault.snapshot.wallet.transactions;
  const catchUp = (today: DateKey) => vault.commit((wallet) => prepareRecurringCatchUp(wallet, today));
  spend(vault, '30', '2025-01-31', { recurringFrequency: 'monthly', recurringMode: 'remind_only' });
  catchUp('2025-03-01');
  vault.commit((wallet) => {
    const rules = wallet.recurringEntries.map((rule) => scheduleRecurringPrice(rule, '35', '2025-04-01'));
    return { wallet: replaceRecurringRules(wallet, rules) };
  });
  catchUp('2025-05-01');
  expect(entries().map(brief)).toEqual([
    '2025-01-31 posted 3000',
    '2025-02-28 pending_confirmation 3000',
    '2025-03-31 pending_confirmation 3000',
    '2025-04-30 pending_confirmation 3500',
  ]);

  const march = entries()[2] as Transaction;
  vault.commands().deleteTransaction(march.id, true);
  catchUp('2025-06-30');
  expect([entries().length, vault.snapshot.wallet.recurringEntries.length]).toEqual([2, 0]);
  vault.commands().restoreTransaction(march);
  catchUp('2025-06-01');
  expect(entries().map(({ date }) => date)).toEqual([
    '2025-01-31',
    '2025-02-28',
    '2025-03-31',
    '2025-04-30',
    '2025-05-31',
  ]);
});

test('one deleted date of a schedule stays away', () => {
  const vault = new TestVault(testWallet());
  spend(vault, '30', '2025-01-31', { recurringFrequency: 'monthly' });
  vault.commit((wallet) => prepareRecurringCatchUp(wallet, '2025-02-28'));
  vault.commands().deleteTransaction(vault.snapshot.wallet.transactions[1]?.id ?? '', false);
  vault.commit((wallet) => ({
    wallet: {
      ...wallet,
      recurringEntries: wallet.recurringEntries.map((rule) => ({ ...rule, nextDate: '2025-01-31' })),
    },
  }));
  vault.commit((wallet) => prepareRecurringCatchUp(wallet, '2025-03-31'));
  expect(vault.snapshot.wallet.transactions.map(({ date }) => date)).toEqual(['2025-01-31', '2025-03-31']);
});

test('a wallet is copied from a backup, removed, and its entries are merged back', () => {
  const vault = new TestVault(testWallet(), testWallet({ walletId: 'wallet-b', walletName: 'Cash' }));
  const cash = vault.wallet('wallet-b');
  vault.commands().saveTransaction(
    testInput(vault.wallet('wallet-a'), {
      action: 'moved',
      amountText: '50',
      category: 'Transfer',
      destinationWalletId: 'wallet-b',
      destinationContext: captureWalletContext(cash),
      destinationAmount: 50,
    }),
  );
  spend(vault, '12.50', '2025-03-10');
  const backup: readonly Wallet[] = JSON.parse(JSON.stringify(vault.wallets));
  const balances = () => vault.wallets.map((wallet) => ledgerSummary(wallet).balance);

  vault.commit((wallet, wallets) => ({
    wallet,
    wallets: [...wallets, ...copyWallets(backup.map(normalizeWalletState), wallets)],
  }));
  expect(vault.wallets.map(({ settings }) => settings.walletName)).toEqual([
    'My Wallet',
    'Cash',
    'My Wallet (2)',
    'Cash (2)',
  ]);
  expect(balances()).toEqual([-6250, 5000, -6250, 5000]);

  const preview = previewWalletRemoval(vault.wallets, 'wallet-b');
  vault.commit((wallet, wallets) => {
    const left = removeReviewedWallet(wallets, preview, true);
    return { wallet: left[0] ?? wallet, wallets: left };
  });
  vault.commands().deleteTransaction(vault.wallet('wallet-a').transactions[0]?.id ?? '', false);
  expect(balances()).toEqual([-5000, -6250, 5000]);

  // The backup still has lunch, and the transfer as it was when Cash was there.
  vault.commit((wallet) => {
    const incoming = normalizeWalletState(backup[0] as Wallet);
    const { conflicts } = planWalletMerge(wallet, incoming);
    // Not the transfer, although it stands alone since its other wallet has gone.
    expect(conflicts.map(({ local, imported }) => [Boolean(local.deletion), Boolean(imported.record)])).toEqual([
      [true, true],
    ]);
    const choices = conflicts.map(({ id, local, fingerprint }) => {
      const side = local.deletion ? ('imported' as const) : ('local' as const);
      return [id, { side, fingerprint }] as const;
    });
    return { wallet: resolveWalletMerge(wallet, incoming, new Map(choices)) };
  });
  expect(balances()).toEqual([-6250, -6250, 5000]);
});

test('a budget carries over what was left, through a new limit and a new name', async () => {
  const vault = new TestVault(testWallet());
  const setLimit = (limit: string, today: DateKey) =>
    vault.commit((wallet) => {
      const choices = { 'monthly:Eating out': { enabled: true } };
      return {
        wallet: {
          ...wallet,
          budgets: prepareBudgets(wallet, 'monthly', { 'monthly:Eating out': limit }, choices, today),
        },
      };
    });
  const progress = async (today: DateKey) => {
    const { budgets, transactions } = vault.snapshot.wallet;
    const [budget] = await queryBudgetProgress(budgets, transactions, today);
    return [budget?.carry, budget?.allowance, budget?.spent];
  };
  setLimit('100', '2025-01-10');
  spend(vault, '70', '2025-01-20');
  spend(vault, '110', '2025-02-20');
  expect(await progress('2025-03-05')).toEqual([2000, 12_000, 0]);
  setLimit('80', '2025-03-05');
  vault.commit((wallet) => {
    const identity = wallet.settings.categoryIdentities?.find(
      ({ name, type }) => name === 'Eating out' && type === 'expense',
    );
    return { wallet: renameCategory(wallet, identity?.id ?? '', 'Restaurants') };
  });
  spend(vault, '50', '2025-03-20', { category: 'Restaurants' });
  expect(await progress('2025-03-31')).toEqual([2000, 10_000, 5000]);
  expect(await progress('2025-04-01')).toEqual([5000, 13_000, 0]);
});
