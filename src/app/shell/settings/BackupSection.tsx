import { backupStatusLine, lastBackup } from '../../../backup/coverage/lastBackup';
import type { ChosenBackup } from '../../../backup/openBackupFile';
import { deliversNotifications } from '../../../platform/notifications';
import { backupReminderStatus } from '../../../reminders/backupReminders';
import { backupReminderDue } from '../../../screens/settings/backup/backupReminderDue';
import {
  SettingsBackupSection,
  type SettingsBackupSectionProps,
} from '../../../screens/settings/backup/SettingsBackupSection';
import { useNow } from '../../../ui/dates/useToday';
import { useStore } from '../../../ui/display/useStore';
import { updateBackupReminder } from '../../commands/backupReminder';
import { saveBackupFile } from '../../commands/backups';
import { updateDeviceSettings } from '../../storeDeviceSettings';
import { useOpenVault, useRootState } from '../useOpenVault';

interface BackupSectionProps extends Pick<SettingsBackupSectionProps, 'onOpen'> {
  readonly onOpenImport: (file: ChosenBackup) => void;
  readonly onClose: () => void;
}

export function BackupSection(props: BackupSectionProps) {
  const { root, wallet, wallets } = useOpenVault();
  const { status } = useStore(root.backupState);
  const fileBackup = useStore(root.fileBackup.state);
  const deviceSettings = useRootState((state) => state.deviceSettings);
  const reminder = deviceSettings?.backupReminder ?? 'off';
  const now = useNow();
  return (
    <SettingsBackupSection
      {...props}
      state={wallet}
      backupStatus={status}
      backupLine={useBackupLine()}
      fileBackup={{
        state: fileBackup,
        start: () => void saveBackupFile(root),
        forgetOutcome: root.fileBackup.forgetOutcome,
      }}
      reminder={reminder}
      reminderId={deviceSettings?.backupReminderNotificationId}
      reminderDue={backupReminderDue(wallets, reminder, now)}
      remindersAvailable={deliversNotifications}
      onReadReminder={backupReminderStatus}
      onUpdateBackupReminder={(choice) => updateBackupReminder(root, choice)}
      backupOnChanges={deviceSettings?.backupOnChanges ?? false}
      onUpdateBackupChanges={(backupOnChanges) => updateDeviceSettings(root, { backupOnChanges })}
    />
  );
}

/** How old the latest backup of any wallet is, in words. */
export function useBackupLine() {
  const { root, wallets } = useOpenVault();
  const { status } = useStore(root.backupState);
  const now = useNow();
  return backupStatusLine(lastBackup(wallets, now), status !== 'current', now);
}
