import type { ReactNode } from 'react';
import type { ReceiptSource } from '../../../backup/readBackup';
import type { GoogleConnection } from '../../../ledger/cloudTypes';

/**
 * Unlocks a version and shows what is in it. Fails with the sentence that the person will read. `currentConnection`
 * gives what the restored vault stays connected with, and fails once the page has been left.
 */
export type RestoreFromCloud = (
  bytes: Uint8Array,
  secret: string,
  recovery: boolean,
  receiptSource: ReceiptSource,
  currentConnection: () => GoogleConnection | undefined,
) => Promise<void>;

export interface RestoreGateProps {
  /** The vault that this device has, if any. An account can hold backups of others, too. */
  readonly vaultId: string | undefined;
  readonly onRestore: RestoreFromCloud;
  /** For somebody whose account has no backup. Absent where the device has a vault. */
  readonly onCreateWallet?: (() => void) | undefined;
  /** Places content and actions on a page of the gate. */
  readonly renderLayout: (content: ReactNode, actions: ReactNode) => ReactNode;
}
