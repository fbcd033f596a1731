import type { GoalAction } from '../../../ledger/savingsGoals';
import type { Wallet } from '../../../ledger/types';

export interface GoalsProps {
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Rejects with the sentence that the person reads. */
  readonly onAction: (action: GoalAction) => Promise<void>;
  readonly onClose: () => void;
}
