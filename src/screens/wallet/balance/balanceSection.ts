import type { Ref } from 'react';
import type { HostInstance } from 'react-native';
import type { WalletContext } from '../../../ledger/requests';
import type { Wallet } from '../../../ledger/types';

/** What typed amounts mean. It stays as it was when the page was opened. */
export interface OpenedBalance {
  readonly locale: string;
  readonly context: Required<WalletContext>;
}

/** What the forms of the balance details have in common. */
export interface BalanceFormProps {
  readonly state: Wallet;
  readonly opened: OpenedBalance;
  readonly onBusyChange: (busy: boolean) => void;
  readonly onClose: () => void;
}

/** Where a form opens. */
export interface BalanceSectionProps extends BalanceFormProps {
  readonly isOpen: boolean;
  /** The other form is open. */
  readonly disabled: boolean;
  readonly onOpen: () => void;
  /** Gets the focus back when the form closes. */
  readonly openerRef: Ref<HostInstance>;
}
