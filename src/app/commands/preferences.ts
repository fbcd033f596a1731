import { updateWalletPreferences, type WalletPreferences } from '../../ledger/wallet/preferences';
import { changeWallet, updateDeviceSettings } from '../commits';
import type { Root } from '../root';

/** Changes how the wallet is shown that is open at the call. */
export function updatePreferences(root: Root, patch: WalletPreferences): Promise<void> {
  return changeWallet(root, (wallet) => updateWalletPreferences(wallet, patch));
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
