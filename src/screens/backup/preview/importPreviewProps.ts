import type { VaultSnapshot, Wallet } from '../../../ledger/types';
import type { WalletMergeChoices } from '../../../ledger/wallet/merge';

/** What replacing means: the open wallet, every wallet of a locked vault, or none at all. */
export type RestoreScope = 'wallet' | 'vault' | 'new';

export interface ImportPreviewModalProps {
  /** The backup that waits; nothing is shown without it. */
  readonly snapshot: VaultSnapshot | undefined;
  readonly visible: boolean;
  readonly restoreScope: RestoreScope;
  /** The open wallet, which is replaced. */
  readonly localWallet: Wallet | undefined;
  /** The wallet that the backup is merged with, which need not be the open one. */
  readonly mergeWallet?: Wallet | undefined;
  readonly busy: boolean;
  /** Why the last action failed, as English source text. */
  readonly error: string;
  readonly onReplace: () => void;
  /** Absent behind the gate. */
  readonly onImportAsNew?: (() => void) | undefined;
  /** Absent behind the gate, and for a wallet of another currency. */
  readonly onMerge?: ((choices: WalletMergeChoices) => void) | undefined;
  readonly onCancel: () => void;
}
