import type { Wallet } from '../../ledger/types';
import { tr } from '../../localization/translate';
import { useToday } from '../../ui/dates/useToday';
import { pendingEntries } from './attention/pendingEntries';

interface WalletActions {
  readonly onFilter: () => void;
  readonly onOpenAttention: () => void;
}

/** The buttons beside the wallet's name and its search field, with what they have to tell. */
export function useWalletActions({ transactions }: Wallet, filters: number, actions: WalletActions) {
  const due = pendingEntries(transactions, useToday()).due.length;
  const filterAction = {
    id: 'filter',
    icon: 'options-outline',
    badge: filters,
    label: tr('Filter activity, {count} additional filters active', undefined, { count: filters }),
    onPress: actions.onFilter,
  } as const;
  const attentionAction = {
    id: 'attention',
    icon: 'notifications-outline',
    badge: due,
    label: due > 0 ? tr('Needs attention: {count}', undefined, { count: due }) : tr('Needs attention'),
    hint: tr('Review due entries and future plans'),
    onPress: actions.onOpenAttention,
  } as const;
  return { filterAction, attentionAction };
}
