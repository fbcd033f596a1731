import { text } from '../../../localization/translate';
import { EmptyState } from '../../../ui/feedback/EmptyState';

/** Where a wallet's entries will stand. */
export function EmptyActivity({ onOpenAdd }: { readonly onOpenAdd: () => void }) {
  return (
    <EmptyState
      icon="receipt-outline"
      title={text('Your activity is empty')}
      text={text('Start with your first income or expense.')}
      action={{ label: text('Add transaction'), icon: 'add', onPress: onOpenAdd }}
    />
  );
}
