import { commitWalletState } from '../src/app/commits';
import { lock } from '../src/app/gate/locking';
import { updateDeviceSettings } from '../src/app/storeDeviceSettings';
import { openedVault } from '../src/app/testing/testRoot';
import { createEmptyState } from '../src/ledger/wallet/create';

/** Leaves a locked vault whose only wallet has never been used: nobody has said yet what was in it at the start. */
export async function moveIn(): Promise<void> {
  const { root } = await openedVault();
  const wallet = createEmptyState({ walletName: 'Everyday', baseCurrency: 'EUR' });
  await commitWalletState(root, () => ({ wallet, wallets: [wallet], activeWalletId: wallet.settings.walletId }));
  await updateDeviceSettings(root, { autoLockSeconds: 900 });
  await lock(root);
}
