import type { VaultSnapshot, Wallet } from '../../../ledger/types';
import type { WalletMergeChoices } from '../../../ledger/wallet/merge';
import type { OpenWallets } from '../../../ledger/walletChange';

/** What replacing means: one wallet of the open vault, every wallet of a locked vault, or none at all. */
export type RestoreScope = 'wallet' | 'vault' | 'new';

export interface ImportPreviewModalProps {
  /** The backup that waits; nothing is shown without it. */
  readonly snapshot: VaultSnapshot | undefined;
  readonly visible: boolean;
  readonly restoreScope: RestoreScope;
  /** The open vault. */
  readonly vault: OpenWallets | undefined;
  /** The wallet that the backup belongs to, which need not be the open one: it is replaced, or merged with. */
  readonly targetWallet: Wallet | undefined;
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
