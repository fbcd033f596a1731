import type { Budget, Wallet } from '../../../ledger/types';

export interface BudgetsProps {
  /** The active wallet. */
  readonly state: Wallet;
  /** Gets all budgets of the wallet. Rejects with the sentence that the person reads. */
  readonly onUpdateBudgets: (budgets: readonly Budget[]) => Promise<void>;
  readonly onClose: () => void;
}
