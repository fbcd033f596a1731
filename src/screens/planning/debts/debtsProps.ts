import type { DebtAction } from '../../../ledger/debts';
import type { Wallet } from '../../../ledger/types';

export interface DebtsProps {
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Rejects with the sentence that the person reads. */
  readonly onAction: (action: DebtAction) => Promise<void>;
  readonly onClose: () => void;
}
