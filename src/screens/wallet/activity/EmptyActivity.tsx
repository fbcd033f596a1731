import { text } from '../../../localization/translate';
import { EmptyState } from '../../../ui/feedback/EmptyState';

interface EmptyActivityProps {
  /** There are entries, but none that match. */
  readonly filtered: boolean;
  readonly onShowAll: () => void;
  readonly onOpenAdd: () => void;
}

/** Where a wallet's entries will stand. */
export function EmptyActivity({ filtered, onShowAll, onOpenAdd }: EmptyActivityProps) {
  return filtered ? (
    <EmptyState
      icon="search-outline"
      title={text('No matching entries')}
      text={text(
        'No entries match this search and date range with the selected filters. Show all entries to start again.',
      )}
      action={{ label: text('Show all entries'), kind: 'outlined', onPress: onShowAll }}
    />
  ) : (
    <EmptyState
      icon="receipt-outline"
      title={text('Your activity is empty')}
      text={text('Start with your first income or expense.')}
      action={{ label: text('Add transaction'), icon: 'add', onPress: onOpenAdd }}
    />
  );
}
