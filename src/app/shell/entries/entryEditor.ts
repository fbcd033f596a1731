import type { TransactionInput } from '../../../ledger/requests';
import type { Transaction } from '../../../ledger/types';
import { contextClick, success } from '../../../platform/haptics';
import type { DraftPresets } from '../../../screens/entry/draft/openDraft';
import { saveTransaction, updateTransaction } from '../../commands/entries';
import type { Shell } from '../shell';

export function openEntryEditor({ editor }: Shell, presets: DraftPresets = {}): void {
  const { saving, opening } = editor.get();
  if (saving) return;
  contextClick();
  editor.set({ open: true, opening: opening + 1, edited: undefined, includeFollowing: false, presets });
}

/** Takes the place of the entry's details. */
export function editEntry({ editor, details }: Shell, edited: Transaction, includeFollowing = false): void {
  const { opening } = editor.get();
  details.set({ open: false, review: undefined });
  editor.set({ open: true, opening: opening + 1, edited, includeFollowing, presets: {} });
}

/** Answers whether the editor is closed now. */
export function closeEntryEditor({ editor }: Shell): boolean {
  if (editor.get().saving) return false;
  editor.set({ open: false });
  return true;
}

/** A failure leaves the editor open, which shows it. */
export async function saveEditedEntry({ root, editor }: Shell, input: TransactionInput): Promise<void> {
  const { open, edited, includeFollowing } = editor.get();
  if (!open) return;
  if (edited) await updateTransaction(root, edited.id, input, includeFollowing);
  else await saveTransaction(root, input);
  success();
  editor.set({ open: false });
}
