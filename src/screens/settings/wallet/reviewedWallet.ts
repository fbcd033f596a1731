import type { Wallet } from '../../../ledger/types';
import type { WalletRemovalPreview } from '../../../ledger/wallet/removal';
import type { KeyWork } from '../useKeyWork';

/** A wallet as it was when its sheet opened, and the work that its form begins. */
export interface ReviewedWallet {
  readonly wallet: Wallet;
  readonly preview: WalletRemovalPreview;
  readonly work: KeyWork;
}

/** Something was moved between this wallet and another one. */
export function hasLinkedTransfers({ wallet, preview }: ReviewedWallet): boolean {
  return preview.linkedEntries > 0 || wallet.transactions.some(({ linkedWalletId }) => linkedWalletId !== undefined);
}
