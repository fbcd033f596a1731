import {
  buildCategoryActivityFilter,
  type CategoryActivityFilter,
  transactionCategoryType,
} from '../../../ledger/activity/activity';
import { entrySchedule } from '../../../ledger/recurring/entrySchedule';
import type { DateKey, StoredReceipt, Transaction } from '../../../ledger/types';
import { captureWalletContext } from '../../../ledger/walletContext';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { changeCategoryColor } from '../../commands/categories';
import { confirmTransaction, deleteTransaction, updateReceipts } from '../../commands/entries';
import { type Root, unlockedVault } from '../../root';
import type { Shell } from '../shell';
import { offerUndo } from './deletionUndo';
import { editEntry } from './entryEditor';
import type { EntryReview } from './entrySurfaces';
import { withCleanup } from './withCleanup';

export function openEntryDetails(
  { details }: Shell,
  entry: Transaction,
  { modal = false, review }: { readonly modal?: boolean; readonly review?: EntryReview } = {},
): void {
  const { busy, opening } = details.get();
  if (!busy) details.set({ open: true, opening: opening + 1, entry, modal, review, error: '' });
}

export function closeEntryDetails({ details }: Shell): void {
  if (!details.get().busy) details.set({ open: false });
}

/** From a review back to the details, from them back to the tabs. */
export function stepBack(shell: Shell): void {
  const { busy, review } = shell.details.get();
  if (busy) return;
  if (review) shell.details.set({ review: undefined });
  else closeEntryDetails(shell);
}

/** What the menu of a row asks for. */
export function actOnRow(shell: Shell, { id }: Transaction, action: EntryReview): void {
  const entry = storedEntry(shell.root, id);
  if (!entry || !canBegin(shell, action)) return;
  if (needsReview(shell, entry, action)) openEntryDetails(shell, entry, { review: action });
  else editEntry(shell, entry);
}

/** What the open details ask for. */
export function actOnShownEntry(shell: Shell, action: EntryReview): void {
  const entry = shownEntry(shell);
  if (!entry || !canBegin(shell, action)) return;
  if (needsReview(shell, entry, action)) shell.details.set({ review: action, error: '' });
  else editEntry(shell, entry);
}

/** The answer to the review. `includeFollowing` takes the later planned entries of the schedule along. */
export async function chooseInReview(shell: Shell, includeFollowing: boolean): Promise<void> {
  const { review } = shell.details.get();
  const entry = shownEntry(shell);
  if (!entry || !review || !canBegin(shell, 'delete')) return;
  if (review === 'edit') return editEntry(shell, entry, includeFollowing);
  const remove = async () => {
    await deleteTransaction(shell.root, entry.id, includeFollowing);
    offerUndo(shell, entry);
  };
  await closeAfter(shell, remove, text('The transaction could not be changed.'));
}

export async function confirmShownEntry(shell: Shell, date: DateKey): Promise<void> {
  const entry = shownEntry(shell);
  if (!entry || shell.details.get().busy) return;
  const confirm = () => confirmTransaction(shell.root, entry, date);
  await closeAfter(shell, confirm, text('Could not confirm this entry. Try again.'));
}

export function changeShownColor(shell: Shell, color: string): Promise<void> {
  return changeShownEntry(shell, ({ category, ...entry }) =>
    changeCategoryColor(shell.root, transactionCategoryType(entry), category, color),
  );
}

/** `revision` is that of the entry for which the receipts were gathered. It can have changed while a picker was open. */
export function changeShownReceipts(shell: Shell, receipts: readonly StoredReceipt[], revision = 1): Promise<void> {
  return changeShownEntry(shell, async ({ id }) => {
    const wallet = unlockedVault(shell.root)?.wallet;
    if (wallet) await updateReceipts(shell.root, captureWalletContext(wallet), id, revision, receipts);
  });
}

/** The wallet's activity with the category of the shown entry alone. */
export function viewShownCategory(shell: Shell): void {
  const wallet = unlockedVault(shell.root)?.wallet;
  const entry = shownEntry(shell);
  if (!wallet || !entry) return;
  const selection = { type: transactionCategoryType(entry), category: entry.category };
  closeEntryDetails(shell);
  viewActivity(shell, buildCategoryActivityFilter(wallet, [selection], 'all'));
}

export function viewActivity({ view, goTo }: Shell, categoryFilter: CategoryActivityFilter | undefined): void {
  const { tab } = view.get();
  view.set({ categoryFilter, over: undefined, openedFrom: tab === 'Wallet' ? undefined : tab });
  goTo('Wallet');
}

export function viewShownDate(shell: Shell): void {
  const entry = shownEntry(shell);
  if (!entry) return;
  closeEntryDetails(shell);
  viewDate(shell, entry);
}

export function viewDate(shell: Shell, { date }: Pick<Transaction, 'date'>): void {
  shell.view.set({ selectedDate: date, over: undefined });
  shell.goTo('Calendar');
}

/** The entry as the wallet holds it now, or as it was when its details were opened. */
function shownEntry({ root, details }: Shell): Transaction | undefined {
  const { open, entry } = details.get();
  return open && entry ? (storedEntry(root, entry.id) ?? entry) : undefined;
}

function storedEntry(root: Root, id: string): Transaction | undefined {
  return unlockedVault(root)?.wallet.transactions.find((entry) => entry.id === id);
}

function canBegin({ details, undo }: Shell, action: EntryReview): boolean {
  return !details.get().busy && !(action === 'delete' && undo.get().restoring);
}

function needsReview({ root }: Shell, entry: Transaction, action: EntryReview): boolean {
  const wallet = unlockedVault(root)?.wallet;
  return action === 'delete' || (wallet !== undefined && entrySchedule(wallet, entry) !== undefined);
}

async function closeAfter(shell: Shell, work: () => Promise<void>, fallback: string): Promise<void> {
  try {
    await whileBusy(shell, work);
    shell.details.set({ open: false, review: undefined });
  } catch (error) {
    shell.details.set({ error: errorMessage(error, fallback) });
  }
}

/** The part of the page that asked shows why a change has failed. */
async function changeShownEntry(shell: Shell, change: (entry: Transaction) => Promise<void>): Promise<void> {
  const entry = shownEntry(shell);
  if (shell.details.get().busy) throw new Error('A transaction update is already in progress.');
  if (entry) await whileBusy(shell, () => change(entry));
}

function whileBusy({ details }: Shell, work: () => Promise<void>): Promise<void> {
  details.set({ busy: true, error: '' });
  return withCleanup(work, () => details.set({ busy: false }));
}
