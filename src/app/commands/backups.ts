/** What can be done about backups of the open vault. */

import { backupBasis } from '../../backup/coverage/backupBasis';
import { acknowledgeBackupChanges } from '../../backup/coverage/coverage';
import { exportBackup } from '../../backup/exportBackup';
import type { BackupContext } from '../../backup/recordedBackup';
import { changeOfWallets } from '../../ledger/wallets';
import { commitWalletState } from '../commits';
import { type Root, unlockedVault } from '../root';
import { receiptFetcher } from './cloudReceipts';

/** What the root lends to whoever makes a backup. */
export function backupContext(root: Root): BackupContext {
  return {
    session: root.session,
    appWrites: root.appWrites,
    openVault: () => unlockedVault(root),
    commitWalletState: (update) => commitWalletState(root, update),
    receiptFetcher: (vault, signal) => receiptFetcher(root, vault, signal),
  };
}

/** Saves a file, unless one is being saved. What comes of it stands in `root.fileBackup`. */
export function saveBackupFile(root: Root): Promise<void> {
  return root.fileBackup.start(() => exportBackup(backupContext(root)));
}

/** The person has seen that there are changes which no backup covers. Later ones are told again. */
export async function dismissBackupChanges(root: Root): Promise<void> {
  const { basis } = root.backupState.get();
  const vault = unlockedVault(root);
  const isSame = vault && (await backupBasis(vault.header, vault.profile, vault.wallets)) === basis;
  await commitWalletState(root, (target, wallets) => {
    if (!isSame || wallets !== vault.wallets) {
      throw new Error('The wallet changed. Review the latest backup reminder.');
    }
    const seen = acknowledgeBackupChanges(wallets, basis, root.state.get().deviceSettings?.backupOnChanges);
    return changeOfWallets(target, seen);
  });
}
