import { useRef, useState } from 'react';
import { Linking, StyleSheet, Text, View } from 'react-native';
import type { BackupReminder } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import type { BackupReminderStatus } from '../../../reminders/backupReminders';
import { Button } from '../../../ui/controls/Button';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { SettingsPicker } from '../../../ui/inputs/SettingsPicker';
import { translatedOptions } from '../../../ui/interaction/options';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { space } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { SheetRow } from '../../../ui/pages/SheetRow';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { useReminderStatus } from './useReminderStatus';

const CHOICES: Readonly<Record<BackupReminder, string>> = {
  off: text('Off'),
  weekly: text('Weekly'),
  monthly: text('Monthly'),
  '25-transactions': text('Every 25 entries'),
};

export interface BackupReminderProps {
  readonly reminder: BackupReminder;
  /** Of the notification that repeats, where there is one. */
  readonly reminderId: string | undefined;
  readonly reminderDue: boolean;
  /** A browser delivers no notifications. */
  readonly remindersAvailable: boolean;
  readonly onReadReminder: (identifier: string | undefined) => Promise<BackupReminderStatus>;
  readonly onUpdateBackupReminder: (choice: BackupReminder) => Promise<void>;
  readonly backupOnChanges: boolean;
  readonly onUpdateBackupChanges: (enabled: boolean) => Promise<void>;
}

/** How this device reminds its owner to save a backup. */
export function ReminderCard(props: BackupReminderProps) {
  const { reminder, remindersAvailable, backupOnChanges } = props;
  const shared = useSharedStyles();
  const changes = useSaving({ fallback: text('Could not save the reminder choice. Try again.') });
  const writing = useRef(false);
  const [choosing, setChoosing] = useState(false);
  const once = async (write: () => Promise<unknown>) => {
    if (writing.current) return;
    writing.current = true;
    try {
      await write();
    } finally {
      writing.current = false;
    }
  };
  return (
    <Section title={tr('Reminders')} note={tr('All wallets on this device')}>
      <View style={shared.card}>
        <SheetRow
          icon="notifications-outline"
          label={tr('Backup reminder')}
          value={remindersAvailable ? tr(CHOICES[reminder]) : tr('This browser cannot deliver reminders.')}
          disabled={changes.busy || !remindersAvailable}
        >
          {(close) => (
            <SettingsPicker
              title={text('Backup reminder')}
              description={text('All wallets on this device')}
              options={translatedOptions(CHOICES)}
              selected={reminder}
              onSelect={(choice) => once(() => props.onUpdateBackupReminder(choice as BackupReminder))}
              onBusyChange={setChoosing}
              onClose={close}
            />
          )}
        </SheetRow>
        <SwitchRow
          last
          icon="cloud-upload-outline"
          label={tr('Remind me to back up changes')}
          on={backupOnChanges}
          onChange={(enabled) => void once(() => changes.save(() => props.onUpdateBackupChanges(enabled)))}
          disabled={changes.busy || choosing}
        />
      </View>
      <View style={styles.notes}>
        <Text style={shared.muted}>{tr('Reminds you when saved information changes. Nothing is uploaded.')}</Text>
        {reminder === 'off' ? null : <ReminderStatus {...props} />}
      </View>
      <HelpInfo
        title={text('Changes since backup')}
        text={text(
          'Includes edits, deletions, budgets, settings, credentials and changes in any wallet. Dismissing acknowledges only the current content; it does not confirm a backup or enable uploads.',
        )}
      />
      {changes.busy ? (
        <Text {...readWhenChanged} style={shared.muted}>
          {tr('Updating reminder…')}
        </Text>
      ) : null}
      <ErrorText message={changes.error} />
      {props.reminderDue ? <RiskNotice message={text('Your encrypted backup reminder is due.')} /> : null}
    </Section>
  );
}

function ReminderStatus({ reminder, reminderId, onReadReminder }: BackupReminderProps) {
  const shared = useSharedStyles();
  const status = useReminderStatus(onReadReminder, reminderId, reminder);
  return (
    <>
      <Text style={shared.muted}>{permissionLine(status)}</Text>
      <Text style={shared.muted}>{nextLine(reminder, status)}</Text>
      {status && !status.permission ? (
        <Button
          kind="outlined"
          label={text('Open device notification settings')}
          onPress={() => void Linking.openSettings().catch(() => undefined)}
        />
      ) : null}
    </>
  );
}

function permissionLine(status: BackupReminderStatus | undefined): string {
  if (!status) return tr('Notification status unavailable');
  return status.permission ? tr('Notifications allowed') : tr('Notifications blocked in device Settings');
}

function nextLine(reminder: BackupReminder, status: BackupReminderStatus | undefined): string {
  if (reminder === '25-transactions') return tr('Next reminder: after 25 new entries across all wallets');
  if (status?.nextAt !== undefined) {
    const options = { dateStyle: 'medium', timeStyle: 'short' } as const;
    return tr('Next scheduled reminder: {date}', undefined, {
      date: { kind: 'date', value: new Date(status.nextAt), options },
    });
  }
  return status?.scheduled ? tr('Reminder scheduled; next time unavailable') : tr('No reminder is scheduled');
}

const styles = StyleSheet.create({ notes: { gap: space.xs } });
