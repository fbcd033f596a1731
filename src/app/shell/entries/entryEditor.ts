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
  editor.set({ open: true, opening: opening + 1, edited: undefined, following: false, presets });
}

/** Takes the place of the entry's details. */
export function editEntry({ editor, details }: Shell, edited: Transaction, following = false): void {
  const { opening } = editor.get();
  details.set({ open: false, review: undefined });
  editor.set({ open: true, opening: opening + 1, edited, following, presets: {} });
}

/** Answers whether the editor is closed now. */
export function closeEntryEditor({ editor }: Shell): boolean {
  if (editor.get().saving) return false;
  editor.set({ open: false });
  return true;
}

/** A failure leaves the editor open, which shows it. */
export async function saveEntry({ root, editor }: Shell, input: TransactionInput): Promise<void> {
  const { open, edited, following } = editor.get();
  if (!open) return;
  if (edited) await updateTransaction(root, edited.id, input, following);
  else await saveTransaction(root, input);
  success();
  editor.set({ open: false });
}
