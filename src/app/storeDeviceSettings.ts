import { saveDeviceSettings } from '../vault/deviceItems';
import type { DeviceSettings } from '../vault/deviceSettings';
import type { Root } from './root';

/** Changes the settings of this device; a record in the patch replaces the stored one whole. */
export function updateDeviceSettings(root: Root, patch: Partial<DeviceSettings>): Promise<void> {
  const { assertCurrent } = root.session.capture();
  return root.appWrites.enqueue(async () => {
    assertCurrent();
    await storeDeviceSettings(root, patch);
    assertCurrent();
  });
}

/** The same for a command whose turn it is already, and that has to store it even if the vault was locked meanwhile. */
export async function storeDeviceSettings(root: Root, patch: Partial<DeviceSettings>): Promise<void> {
  const { deviceSettings, vault } = root.state.get();
  if (!deviceSettings || vault.mode === 'missing') throw new Error('Unlock the wallet first.');
  const next = { ...deviceSettings, ...patch };
  await saveDeviceSettings(next);
  root.state.set({ deviceSettings: next });
}
