import type { Wallet } from '../../../ledger/types';
import { importTarget, partsTransfers, replaceFromBackup } from '../../../ledger/wallet/imports';
import { applyWalletChange, type OpenWallets } from '../../../ledger/walletChange';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';

/** Whether the backup can take the place of its wallet, by the rules that the change itself follows. */
export function replacementOutcome(vault: OpenWallets, imported: Wallet) {
  try {
    applyWalletChange(vault, vault.wallet.settings.walletId, replaceFromBackup({ wallet: imported }));
    return { error: '', partsTransfers: partsTransfers(importTarget(vault, imported), imported) };
  } catch (error) {
    return { error: errorMessage(error, text('Could not import that backup.')), partsTransfers: false };
  }
}
