import { sameValue } from '../../ledger/sameValue';
import type { Wallet } from '../../ledger/types';
import { appIsActive } from '../../platform/appState';
import { moment } from '../../platform/moment';
import { saveDeviceSettings } from '../../vault/deviceItems';
import { type DeviceSettings, resolveDeviceSettings } from '../../vault/deviceSettings';
import type { SessionCapture } from '../../vault/session';
import type { Root } from '../root';
import type { RootState, UnlockedVault } from '../rootState';
import { configureWalletPresentation } from './configureWalletPresentation';
import { applyAbsence } from './locking';

/** Runs a step that creates or opens a vault. A second press starts nothing, and a lock that comes first wins. */
export async function whileOpening(
  root: Root,
  step: (capture: SessionCapture) => Promise<void>,
  failureMessage: (error: unknown) => string,
): Promise<void> {
  if (root.opening) return;
  root.opening = true;
  if (appIsActive()) root.backgroundAt = undefined; // else its owner has left before it began
  root.state.set({ busy: true, error: '' });
  const capture = root.session.capture();
  try {
    await step(capture);
  } catch (error) {
    if (capture.isCurrent()) root.state.set({ error: failureMessage(error) });
  } finally {
    root.opening = false;
    if (capture.isCurrent()) root.state.set({ busy: false });
  }
}

/** The device's settings for this vault. On a full disk they cannot be stored, which is no reason to keep anybody out. */
export async function settingsForVault(
  root: Root,
  vaultId: string,
  wallets?: readonly Wallet[],
): Promise<DeviceSettings> {
  const { deviceSettings } = root.state.get();
  const settings = resolveDeviceSettings(deviceSettings, vaultId, wallets);
  if (!sameValue(deviceSettings, settings)) await saveDeviceSettings(settings).catch(() => undefined);
  return settings;
}

/** Shows the open vault, unless its owner has left the app while it was being opened. */
export function showVault(root: Root, vault: Omit<UnlockedVault, 'mode'>, device: Partial<RootState>): void {
  root.lastActivityAt = moment();
  root.state.set(device);
  configureWalletPresentation(root, vault.wallet);
  root.state.set({ vault: { mode: 'unlocked', ...vault } });
  applyAbsence(root);
}
