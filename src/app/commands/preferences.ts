import { updateWalletPreferences, type WalletPreferences } from '../../ledger/wallet/preferences';
import { assertWalletContext, captureWalletContext } from '../../ledger/walletContext';
import { commitWalletState, updateDeviceSettings } from '../commits';
import { type Root, unlockedVault } from '../root';

/** Changes how the wallet is shown that is open at the call. */
export async function updatePreferences(root: Root, patch: WalletPreferences): Promise<void> {
  const vault = unlockedVault(root);
  const context = vault && captureWalletContext(vault.wallet);
  await commitWalletState(root, (target) => {
    assertWalletContext(target, context);
    return { wallet: updateWalletPreferences(target, patch) };
  });
}

/** The calendar need not introduce its add button on this device any more. */
export async function noteCalendarAddHint(root: Root): Promise<void> {
  const introHints = root.state.get().deviceSettings?.introHints;
  if (introHints?.calendarAdd) return;
  try {
    await updateDeviceSettings(root, { introHints: { ...introHints, calendarAdd: true } });
  } catch {
    // At worst the introduction comes once more.
  }
}
