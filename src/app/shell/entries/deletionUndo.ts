import type { Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { awaitRow } from '../../../ui/lists/awaitedRow';
import { restoreTransaction } from '../../commands/entries';
import type { Shell } from '../shell';
import { withCleanup } from './withCleanup';

export function offerUndo({ undo }: Shell, deleted: Transaction): void {
  undo.set({ deleted, error: '', held: false });
}

/** After a failure it can be tried again, however long that takes. */
export async function undoDeletion({ root, undo }: Shell): Promise<void> {
  const { deleted, restoring } = undo.get();
  if (!deleted || restoring) return;
  undo.set({ restoring: true, error: '' });
  awaitRow(deleted.id);
  try {
    await withCleanup(
      () => restoreTransaction(root, deleted),
      () => undo.set({ restoring: false }),
    );
    undo.set({ deleted: undefined, held: false });
  } catch (error) {
    undo.set({ error: errorMessage(error, text('Could not restore this entry. Try Undo again.')) });
  }
}
