import { isPosted } from '../../../ledger/entryFields';
import { entrySchedule } from '../../../ledger/recurring/entrySchedule';
import { TransactionActionReview } from '../../../screens/entry/detail/TransactionActionReview';
import { TransactionDetailScreen } from '../../../screens/entry/detail/TransactionDetailScreen';
import { useStore } from '../../../ui/display/useStore';
import { SidePage } from '../../../ui/pages/SidePage';
import { downloadReceipt } from '../../commands/cloudReceipts';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import {
  actOnShownEntry,
  changeShownColor,
  changeShownReceipts,
  chooseInReview,
  closeEntryDetails,
  confirmShownEntry,
  stepBack,
  viewShownCategory,
  viewShownDate,
} from './entryDetails';

/** The details of an entry, or the review of what shall happen to it. */
export function EntryDetailsSurface({ beside }: { readonly beside: boolean }) {
  const { root, wallet } = useOpenVault();
  const shell = useShell();
  const { open, opening, entry: opened, modal, review, busy, error } = useStore(shell.details);
  if (!opened) return null;
  const entry = wallet.transactions.find(({ id }) => id === opened.id) ?? opened;
  return (
    <SidePage
      visible={open}
      beside={beside && !modal}
      onRequestClose={() => stepBack(shell)}
      stepsBack={review !== undefined}
    >
      {review ? (
        <TransactionActionReview
          action={review}
          transaction={entry}
          repeats={entrySchedule(wallet, entry) !== undefined}
          busy={busy}
          error={error}
          onCancel={() => stepBack(shell)}
          onChoose={(includeFollowing) => void chooseInReview(shell, includeFollowing)}
        />
      ) : (
        <TransactionDetailScreen
          key={opening}
          transaction={entry}
          state={wallet}
          busy={busy}
          actionError={error}
          onClose={() => closeEntryDetails(shell)}
          onEdit={() => actOnShownEntry(shell, 'edit')}
          onDelete={() => actOnShownEntry(shell, 'delete')}
          onConfirm={isPosted(entry) ? undefined : (date) => void confirmShownEntry(shell, date)}
          onEditCategoryColor={(color) => changeShownColor(shell, color)}
          onSaveReceipts={(receipts) => changeShownReceipts(shell, receipts, entry.revision)}
          onDownloadReceipt={(receipt) => downloadReceipt(root, receipt)}
          onViewCategory={() => viewShownCategory(shell)}
          onViewDate={() => viewShownDate(shell)}
        />
      )}
    </SidePage>
  );
}
