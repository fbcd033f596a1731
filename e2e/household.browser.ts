import { commitWalletState, updateDeviceSettings } from '../src/app/commits';
import { lock } from '../src/app/locking';
import { openedVault } from '../src/app/testing/testRoot';
import { household, householdWallet } from '../src/ledger/testing/household';
import { saveLanguagePreference } from '../src/vault/deviceItems';

/**
 * Leaves the household's vault in this browser, locked, as its owners would find it in the morning. To measure, it is ten
 * years of one wallet with this many entries.
 */
export async function moveIn(language: string, entries?: number): Promise<void> {
  const { root } = await openedVault();
  const wallets = entries ? ([householdWallet({ years: 10, entries })] as const) : household();
  const [wallet] = wallets;
  await commitWalletState(root, () => ({ wallet, wallets, activeWalletId: wallet.settings.walletId }));
  await updateDeviceSettings(root, { autoLockSeconds: 900 });
  await lock(root);
  await saveLanguagePreference(language);
}
