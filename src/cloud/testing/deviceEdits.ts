/** What a person does on one device, in a few words, through the operations of the ledger. */

import { prepareBudgets } from '../../ledger/budgets/prepareBudgets';
import { applyCategoryAction } from '../../ledger/categories/actions';
import { sharedCategoryItems, sharedCategoryNames } from '../../ledger/categories/sharedCategories';
import { addCalendarDays, dateKey } from '../../ledger/dates';
import type { UndoRecord } from '../../ledger/entries/deletion';
import {
  deleteEntry,
  restoreEntry,
  saveEntry,
  updateEntry,
  updateEntryReceipts,
} from '../../ledger/entries/entryChanges';
import { revisionOf } from '../../ledger/entryFields';
import { prepareRecurringCatchUp } from '../../ledger/recurring/catchUp';
import { changeRecurringAmount, replaceRecurringRules, setRecurringActive } from '../../ledger/recurring/schedules';
import type { TransactionInput } from '../../ledger/requests';
import { canSplit } from '../../ledger/splits';
import { testInput, testWallet } from '../../ledger/testing/records';
import type { TestVault } from '../../ledger/testing/TestVault';
import type { Budget, RecurringRule, Transaction, VaultSnapshot, Wallet } from '../../ledger/types';
import {
  applyCurrencyPreview,
  currencyChangeBlockers,
  previewCurrencyChange,
} from '../../ledger/wallet/currencyChange';
import { replaceFromBackup } from '../../ledger/wallet/imports';
import { updateWalletPreferences } from '../../ledger/wallet/preferences';
import { previewWalletRemoval, removeReviewedWallet } from '../../ledger/wallet/removal';
import { captureWalletContext } from '../../ledger/walletContext';
import { changeOfWallets, findWallet } from '../../ledger/wallets';

export const testWallets = () =>
  ['cash', 'bank'].map((walletId) => testWallet({ walletId, walletName: walletId })) as [Wallet, Wallet];

/** No two edits come to the same amount. */
let amount = 1000;
const nextAmount = () => {
  amount += 1;
  return amount / 100;
};

const otherDate = () => addCalendarDays('2025-05-01', Math.round(nextAmount() * 100) % 28);

/** The last deletion of each device. */
const deletions = new WeakMap<TestVault, UndoRecord>();

/** The last backup of each device. */
const backups = new WeakMap<TestVault, VaultSnapshot>();

type Edit = (vault: TestVault, ...words: string[]) => unknown;

/** A pattern and what it does. Edits of things that are not there do nothing. */
const EDITS: readonly (readonly [pattern: RegExp, edit: Edit])[] = [
  [/^add a budget$/, (vault) => setBudget(vault, String(nextAmount()))],
  [/^double the budget$/, doubleBudget],
  [/^drop the budget$/, (vault) => setBudget(vault, '')],
  [/^add a wallet(?: (\S+))?$/, (vault, name = 'savings') => addWallet(vault, name)],
  [
    /^add (\S+)(?: in (\S+))?$/,
    (vault, name, category) => save(vault, { name: name as string, ...(category && { category }) }),
  ],
  [
    /^move (\S+)( back)?( with a fee)?$/,
    (vault, name, back, fee) => move(vault, name as string, { back: back !== undefined, fee: fee !== undefined }),
  ],
  [
    /^count (\S+) in (\S+)$/,
    (vault, walletId, currency) => changeCurrency(vault, walletId as string, currency as string),
  ],
  [
    /^schedule (\S+)$/,
    (vault, name) => save(vault, { name: name as string, recurringFrequency: 'daily', recurringMode: 'auto_post' }),
  ],
  [/^catch up$/, (vault) => change(vault, (wallet) => prepareRecurringCatchUp(wallet, dateKey(new Date())).wallet)],
  [/^(?:edit|raise) (?:the last )?(\S+)$/, (vault, name) => edit(vault, name as string)],
  [/^note (\S+)$/, (vault, name) => edit(vault, name as string, { memo: `note ${nextAmount()}` })],
  [
    /^drop the schedule (\S+)$/,
    (vault, name) =>
      change(vault, (wallet) =>
        replaceRecurringRules(
          wallet,
          wallet.recurringEntries.filter(({ title }) => title !== name),
        ),
      ),
  ],
  [/^(raise|pause|resume) the schedule (\S+)$/, changeSchedule],
  [/^remove wallet (\S+)$/, (vault, id) => removeWallet(vault, id as string)],
  [/^remove (?:the last )?(\S+)$/, (vault, name) => remove(vault, name as string)],
  [/^date (\S+)$/, (vault, name) => edit(vault, name as string, { date: otherDate() })],
  [/^forge (\S+)$/, (vault, name) => forge(vault, name as string)],
  [/^split (\S+)$/, (vault, name) => split(vault, name as string)],
  [/^photograph (\S+)$/, (vault, name) => photograph(vault, name as string)],
  [/^back up$/, (vault) => backups.set(vault, vault.snapshot)],
  [/^restore the backup$/, restoreBackup],
  [/^undo$/, undo],
  [/^rename (\S+) to (\S+)$/, (vault, from, to) => changeCategory(vault, from as string, { name: to as string })],
  [/^merge (\S+) into (\S+)$/, (vault, from, into) => changeCategory(vault, from as string, { into: into as string })],
  [
    /^call the wallet (\S+)$/,
    (vault, walletName) =>
      change(vault, (wallet) => updateWalletPreferences(wallet, { walletName: walletName as string })),
  ],
];

/** What the ledger says to an edit that it cannot take. */
const REFUSALS = [
  'Some category names or references conflict. No changes were saved.',
  'Review each split amount when changing the transaction total, currency or rate.',
  'An internal transfer needs both wallets and exactly two transfer entries. Import the complete wallet backup.',
];

/** Answers whether there is such an edit. */
export function editVault(vault: TestVault, words: string): boolean {
  for (const [pattern, edit] of EDITS) {
    const match = pattern.exec(words);
    if (!match) continue;
    try {
      edit(vault, ...match.slice(1));
    } catch (error) {
      if (!REFUSALS.includes((error as Error).message)) throw error;
    }
    return true;
  }
  return false;
}

/** Changes happen in "cash", or in what is left once it is gone. */
const usedWallet = ({ wallets }: TestVault) => findWallet(wallets, 'cash') ?? (wallets[0] as Wallet);

function change(vault: TestVault, updater: (wallet: Wallet) => Wallet): void {
  vault.commit((wallet) => ({ wallet: updater(wallet) }), usedWallet(vault).settings.walletId);
}

function save(vault: TestVault, fields: Partial<TransactionInput>): void {
  const wallet = usedWallet(vault);
  const input = testInput(wallet, { date: dateKey(new Date()), amount: nextAmount(), ...fields });
  vault.commit(saveEntry(input), wallet.settings.walletId);
}

function move(vault: TestVault, name: string, { back, fee }: { readonly back: boolean; readonly fee: boolean }): void {
  const ends = ['cash', 'bank'].map((id) => findWallet(vault.wallets, id));
  const [from, to] = back ? ends.reverse() : ends;
  if (!from || !to) return;
  const destination = { destinationWalletId: to.settings.walletId, destinationContext: captureWalletContext(to) };
  const input = testInput(from, {
    name,
    date: dateKey(new Date()),
    action: 'moved',
    destinationAmount: 12.5,
    ...destination,
    ...(fee && { transferFee: 0.5, transferFeeTitle: `${name}-fee` }),
  });
  vault.commit(saveEntry(input), from.settings.walletId);
}

interface Place {
  readonly wallet: Wallet;
  readonly entry: Transaction;
}

/** The latest entry of that name. */
function find(vault: TestVault, name: string): Place | undefined {
  const wallets = [usedWallet(vault), ...vault.wallets];
  const places = wallets.flatMap((wallet) => wallet.transactions.map((entry) => ({ wallet, entry })));
  return places
    .filter(({ entry }) => entry.title === name)
    .sort((a, b) => (a.entry.date < b.entry.date ? 1 : a.entry.date > b.entry.date ? -1 : 0))[0];
}

function edit(vault: TestVault, name: string, fields: Partial<TransactionInput> = { amount: nextAmount() }): void {
  const place = find(vault, name);
  if (!place) return;
  const { wallet, entry } = place;
  const other = findWallet(vault.wallets, entry.linkedWalletId);
  const input = testInput(wallet, {
    name,
    amount: entry.amount / 100,
    date: entry.date,
    status: entry.status === 'pending_confirmation' ? entry.status : 'posted',
    ...(entry.memo && { memo: entry.memo }),
    ...fields,
    type: entry.type,
    category: entry.category,
    ...(entry.action && { action: entry.action }),
    ...(other && {
      destinationWalletId: other.settings.walletId,
      destinationContext: captureWalletContext(other),
      destinationAmount: 12.5,
    }),
  });
  vault.commit(updateEntry(entry.id, input, false), wallet.settings.walletId);
}

/** As a backup brings it that was made to stop whoever opens it: nothing can be newer. */
function forge(vault: TestVault, name: string): void {
  const forged = vault.wallets.map((wallet) => ({
    ...wallet,
    transactions: wallet.transactions.map((entry) =>
      entry.title === name ? { ...entry, revision: Number.MAX_SAFE_INTEGER } : entry,
    ),
  }));
  vault.commit((active) => changeOfWallets(active, forged));
}

/** Over two categories. The ledger refuses it for entries that cannot be shared out. */
function split(vault: TestVault, name: string): void {
  const place = find(vault, name);
  if (!place || !canSplit(place.entry)) return;
  const categories = sharedCategoryNames(place.wallet).slice(0, 2);
  const splits = categories.map((category) => ({ category, amountText: '5' }));
  if (splits.length > 1) edit(vault, name, { amount: 10, category: categories[0] as string, splits });
}

function photograph(vault: TestVault, name: string): void {
  const place = find(vault, name);
  if (!place) return;
  const { wallet, entry } = place;
  const data = btoa(`%PDF-1.7 ${nextAmount()}`);
  const receipts = [{ id: 'photo', name: 'Photo', mimeType: 'application/pdf', data } as const];
  const change = updateEntryReceipts(captureWalletContext(wallet), entry.id, revisionOf(entry), receipts);
  vault.commit(change, wallet.settings.walletId);
}

function remove(vault: TestVault, name: string): void {
  const place = find(vault, name);
  if (!place) return;
  const deletion = vault.commit(deleteEntry(place.entry.id, false, vault.deviceId), place.wallet.settings.walletId);
  deletions.set(vault, deletion.undo);
}

function undo(vault: TestVault): void {
  const last = deletions.get(vault);
  if (!last?.records.every(({ walletId }) => findWallet(vault.wallets, walletId))) return;
  vault.commit(restoreEntry(last.id, last));
  deletions.delete(vault);
}

/** In place of the wallet that it was made of. */
function restoreBackup(vault: TestVault): void {
  const backup = backups.get(vault);
  const wallet = findWallet(backup?.wallets ?? [], 'cash');
  if (wallet && findWallet(vault.wallets, 'cash')) vault.commit(replaceFromBackup({ wallet }), 'cash');
}

function changeSchedule(vault: TestVault, deed: string, name: string): void {
  const changed = (rule: RecurringRule) =>
    deed === 'raise' ? changeRecurringAmount(rule, String(nextAmount())) : setRecurringActive(rule, deed === 'resume');
  change(vault, (wallet) =>
    replaceRecurringRules(
      wallet,
      wallet.recurringEntries.map((rule) => (rule.title === name ? changed(rule) : rule)),
    ),
  );
}

function setBudget(vault: TestVault, limit: string): void {
  change(vault, (wallet) => {
    const [category = ''] = wallet.categories.expense;
    return { ...wallet, budgets: prepareBudgets(wallet, 'monthly', { [`monthly:${category}`]: limit }) };
  });
}

/** As merges once left it after two devices had set one. */
function doubleBudget(vault: TestVault): void {
  const doubled = (budgets: readonly Budget[]) =>
    budgets.flatMap((budget) => [budget, { ...budget, id: `${budget.id}-b` }]);
  change(vault, (wallet) => ({ ...wallet, budgets: doubled(wallet.budgets) }));
}

function addWallet(vault: TestVault, walletId: string): void {
  if (findWallet(vault.wallets, walletId)) return;
  const { cloud } = usedWallet(vault).settings; // the same in all wallets
  const added = testWallet({ walletId, walletName: walletId, cloud });
  vault.commit((wallet, wallets) => ({ wallet, wallets: [...wallets, added] }));
}

/** Only a wallet that holds nothing yet can take another currency. */
function changeCurrency(vault: TestVault, walletId: string, currency: string): void {
  const wallet = findWallet(vault.wallets, walletId);
  if (!wallet || wallet.settings.baseCurrency === currency) return;
  if (currencyChangeBlockers(wallet, vault.wallets).length > 0) return;
  const preview = previewCurrencyChange(wallet, vault.wallets, { currency, name: walletId });
  vault.commit((...found) => applyCurrencyPreview(...found, preview), walletId);
}

function removeWallet(vault: TestVault, walletId: string): void {
  if (vault.wallets.length < 2 || !findWallet(vault.wallets, walletId)) return;
  vault.commit((active, wallets) => {
    const remaining = removeReviewedWallet(wallets, previewWalletRemoval(wallets, walletId), true);
    const wallet = findWallet(remaining, active.settings.walletId) ?? (remaining[0] as Wallet);
    return { wallet, wallets: remaining, activeWalletId: wallet.settings.walletId };
  });
}

function changeCategory(vault: TestVault, from: string, { name, into }: { name?: string; into?: string }): void {
  change(vault, (wallet) => {
    const items = sharedCategoryItems(wallet);
    const named = (wanted: string | undefined) => items.find((item) => item.name === wanted);
    const [source, target] = [named(from), named(into)];
    if (!source || named(name) || source === target || (into && !target)) return wallet;
    const action = name
      ? ({ kind: 'rename', id: source.id, name } as const)
      : ({ kind: 'merge', id: source.id, targetId: target?.id ?? '' } as const);
    return applyCategoryAction(wallet, { ...action, shared: true, basis: wallet });
  });
}
