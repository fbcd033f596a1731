import {
  loadDeadlineReminderVault,
  loadRateReviewVault,
  saveDeadlineReminderVault,
  saveRateReviewVault,
} from '../../vault/deviceItems';
import type { Root } from '../root';
import { storeDeviceSettings } from '../storeDeviceSettings';

/** A new encryption key gives the vault another id. Reminders that are on for the old one stay on. */
export async function moveReminderChoices(root: Root, from: string, to: string): Promise<void> {
  if (root.state.get().deviceSettings?.backupVaultId === from) await storeDeviceSettings(root, { backupVaultId: to });
  if ((await loadDeadlineReminderVault()) === from) await saveDeadlineReminderVault(to);
  if ((await loadRateReviewVault()) === from) await saveRateReviewVault(to);
}
