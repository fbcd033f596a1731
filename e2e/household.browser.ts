import { commitWalletState } from '../src/app/commits';
import { lock } from '../src/app/gate/locking';
import { updateDeviceSettings } from '../src/app/storeDeviceSettings';
import { openedVault } from '../src/app/testing/testRoot';
import { type HouseholdOptions, household, householdWallet } from '../src/ledger/testing/household';
import { saveLanguagePreference } from '../src/vault/deviceItems';

/** Leaves the household's vault in this browser, locked, as its owners would find it in the morning. */
export async function moveIn(language: string, size?: HouseholdOptions): Promise<void> {
  const { root } = await openedVault();
  const wallets = size ? ([householdWallet(size)] as const) : household();
  const [wallet] = wallets;
  await commitWalletState(root, () => ({ wallet, wallets, activeWalletId: wallet.settings.walletId }));
  await updateDeviceSettings(root, { autoLockSeconds: 900 });
  await lock(root);
  await saveLanguagePreference(language);
}
