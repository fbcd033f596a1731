import { beforeEach, expect, test, vi } from 'vitest';
import { matchesCategoryActivityFilter } from '../../ledger/activity/activity';
import { categoryReference } from '../../ledger/categories/identities';
import { TEST_TIME, testEntry, testInput, testRule, testWallet } from '../../ledger/testing/records';
import type { Transaction } from '../../ledger/types';
import { vaultRepository } from '../../vault/repository';
import { createRoot, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { undoDeletion } from './entries/deletionUndo';
import {
  actOnRow,
  actOnShownEntry,
  chooseInReview,
  closeEntryDetails,
  confirmShownEntry,
  openEntryDetails,
  stepBack,
  viewShownCategory,
} from './entries/entryDetails';
import { closeEntryEditor, openEntryEditor, saveEditedEntry } from './entries/entryEditor';
import { addEntry, showTab, viewCategories } from './navigation/tabChanges';
import { changeFilteredCategory } from './settings/categoryChanges';
import { createShell } from './shell';

const lunch = testEntry({ id: 'lunch' });
const due = testEntry({ id: 'due', status: 'pending_confirmation' });
const rent = testEntry({ id: 'rent', recurringEntryId: 'monthly-rent' });
const oldRent = testEntry({ id: 'old-rent', recurringEntryId: 'ended-rent' });

const save = vi.spyOn(vaultRepository, 'save');
beforeEach(() => void save.mockReset().mockResolvedValue());

function openShell() {
  const wallet = testWallet(
    {},
    { transactions: [lunch, due, rent, oldRent], recurringEntries: [testRule({ id: 'monthly-rent' })] },
  );
  const root = createRoot();
  const profile: UnlockedVault['profile'] = { id: 'device', provider: 'local', createdAt: TEST_TIME };
  const vault: Partial<UnlockedVault> = { mode: 'unlocked', profile, wallet, wallets: [wallet] };
  root.state.set({ vault: vault as UnlockedVault });
  const shell = createShell(root);
  const stored = (id: string) => unlockedVault(root)?.wallet.transactions.find((entry) => entry.id === id);
  const input = (fields = {}) => testInput(unlockedVault(root)?.wallet ?? wallet, fields);
  return { shell, stored, input };
}

/** A save that is under way until it is told how it ends. */
function heldSave() {
  const { promise, resolve, reject } = Promise.withResolvers<void>();
  save.mockReturnValueOnce(promise);
  return { finish: resolve, fail: () => reject(new Error('Storage is full.')) };
}

test('an editor that saves can neither be closed nor opened anew, and closes when the entry is saved', async () => {
  const { shell, input } = openShell();
  openEntryEditor(shell, { date: '2026-03-31' });
  const { finish } = heldSave();
  shell.editor.set({ saving: true });
  const saving = saveEditedEntry(shell, input());
  closeEntryEditor(shell);
  openEntryEditor(shell);
  expect(shell.editor.get()).toMatchObject({ open: true, opening: 1, presets: { date: '2026-03-31' } });
  finish();
  await saving;
  expect(shell.editor.get().open).toBe(false);
});

test('a failed save leaves the editor open, and what a closed one still wants to save is not saved', async () => {
  const { shell, input } = openShell();
  openEntryEditor(shell);
  const { fail } = heldSave();
  const saving = saveEditedEntry(shell, input());
  fail();
  await expect(saving).rejects.toThrow('Storage is full.');
  expect(shell.editor.get().open).toBe(true);
  closeEntryEditor(shell);
  await saveEditedEntry(shell, input());
  expect(save).toHaveBeenCalledTimes(1);
});

test('an entry is edited at once, one of a schedule that still stands after a question', async () => {
  const { shell, stored, input } = openShell();
  openEntryDetails(shell, lunch);
  actOnShownEntry(shell, 'edit');
  expect(shell.details.get().open).toBe(false);
  await saveEditedEntry(shell, input({ name: 'Late lunch' }));
  expect(stored('lunch')?.title).toBe('Late lunch');

  actOnRow(shell, oldRent, 'edit');
  expect(shell.details.get().open).toBe(false);
  closeEntryEditor(shell);

  actOnRow(shell, rent, 'edit');
  expect(shell.details.get()).toMatchObject({ open: true, review: 'edit' });
  await chooseInReview(shell, true);
  expect(shell.editor.get()).toMatchObject({ open: true, edited: { id: 'rent' }, includeFollowing: true });
  expect(shell.details.get()).toMatchObject({ open: false, review: undefined });
});

test('a deletion can be undone, the latest one only', async () => {
  const { shell, stored } = openShell();
  const remove = async (entry: Transaction) => {
    actOnRow(shell, entry, 'delete');
    await chooseInReview(shell, false);
    expect(stored(entry.id)).toBeUndefined();
  };
  await remove(lunch);
  await remove(due);
  await undoDeletion(shell);
  expect([stored('lunch'), stored('due')?.id, shell.undo.get().deleted]).toEqual([undefined, 'due', undefined]);
});

test('a failed undo stays to be tried again, and nothing is deleted meanwhile', async () => {
  const { shell, stored } = openShell();
  actOnRow(shell, lunch, 'delete');
  await chooseInReview(shell, false);
  const { fail } = heldSave();
  const undoing = undoDeletion(shell);
  actOnRow(shell, due, 'delete');
  expect(shell.details.get().open).toBe(false);
  fail();
  await undoing;
  expect(shell.undo.get()).toMatchObject({ deleted: { id: 'lunch' }, restoring: false, error: 'Storage is full.' });
  await undoDeletion(shell);
  expect(stored('lunch')).toBeDefined();
});

test('while a change is under way the details stay, and a failure is told there', async () => {
  const { shell, stored } = openShell();
  openEntryDetails(shell, due);
  const { fail } = heldSave();
  const confirming = confirmShownEntry(shell, '2025-01-03');
  closeEntryDetails(shell);
  stepBack(shell);
  openEntryDetails(shell, lunch);
  actOnRow(shell, lunch, 'edit');
  await confirmShownEntry(shell, '2025-01-04');
  expect(shell.details.get()).toMatchObject({ open: true, busy: true, entry: { id: 'due' } });
  fail();
  await confirming;
  expect(shell.details.get()).toMatchObject({ open: true, busy: false, error: 'Storage is full.' });
  await confirmShownEntry(shell, '2025-01-03');
  expect(stored('due')).toMatchObject({ status: 'posted', date: '2025-01-03' });
  expect(shell.details.get().open).toBe(false);
});

test('going back leads from a review to the details, and from them to the tabs', () => {
  const { shell } = openShell();
  openEntryDetails(shell, lunch);
  actOnShownEntry(shell, 'delete');
  stepBack(shell);
  expect(shell.details.get()).toMatchObject({ open: true, review: undefined });
  stepBack(shell);
  expect(shell.details.get().open).toBe(false);
});

test('details close with their tab, and lead to the others', () => {
  const { shell } = openShell();
  const goTo = vi.fn();
  showTab(shell, 'Wallet', goTo);
  openEntryDetails(shell, lunch);
  showTab(shell, 'Wallet', goTo); // back from a page of the same tab
  expect(shell.details.get().open).toBe(true);
  viewShownCategory(shell);
  expect(shell.view.get().categoryFilter).toMatchObject({ label: lunch.category, period: 'all' });
  expect(goTo).toHaveBeenCalledWith('Wallet');
  openEntryDetails(shell, lunch);
  showTab(shell, 'Calendar', goTo);
  expect(shell.details.get().open).toBe(false);
  shell.view.set({ selectedDate: '2026-03-31' });
  addEntry(shell, 'Calendar');
  expect(shell.editor.get().presets).toEqual({ date: '2026-03-31' });
});

test('the entries behind a category’s spending include refunds from before they named its type', () => {
  const { shell } = openShell();
  const selections = [{ category: lunch.category, type: 'expense' }] as const;
  viewCategories(shell, { label: 'Other', color: '#2878D0', period: 'month', selections });
  const { categoryFilter } = shell.view.get();
  expect(categoryFilter).toMatchObject({ label: 'Other', period: 'month' });
  const refund = testEntry({ type: 'income', action: 'refunded' });
  expect(categoryFilter && matchesCategoryActivityFilter(refund, categoryFilter)).toBe(true);
});

test.each([
  ['renamed', { kind: 'rename', name: 'Food' }, 'Food'],
  ['merged into another one', { kind: 'merge', targetId: 'Bills' }, 'Bills'],
] as const)('the filter of the activity stays with a category that is %s', async (_, change, label) => {
  const { shell } = openShell();
  openEntryDetails(shell, lunch);
  viewShownCategory(shell);
  const { wallet } = unlockedVault(shell.root) as UnlockedVault;
  const idOf = (name: string) => categoryReference(wallet, 'expense', name);
  const action = change.kind === 'merge' ? { ...change, targetId: idOf(change.targetId) } : change;
  await changeFilteredCategory(shell, { ...action, id: idOf(lunch.category), shared: true, basis: wallet });
  const { categoryFilter } = shell.view.get();
  expect(categoryFilter).toMatchObject({ label, period: 'all' });
  expect(categoryFilter?.selections.map(({ category }) => category)).toEqual([label, label]);
});
