import { DATED_REMINDERS } from '../reminderKinds';
import type { Root } from '../root';
import { storeDeviceSettings } from '../storeDeviceSettings';

/** A new encryption key gives the vault another id. Reminders that are on for the old one stay on. */
export async function moveReminderChoices(root: Root, from: string, to: string): Promise<void> {
  if (root.state.get().deviceSettings?.backupVaultId === from) await storeDeviceSettings(root, { backupVaultId: to });
  for (const { loadVault, saveVault } of DATED_REMINDERS) if ((await loadVault()) === from) await saveVault(to);
}
