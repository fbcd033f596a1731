import { useContext, useEffect } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { BackupFreshness } from '../../../backup/coverage/coverage';
import type { BackupLine } from '../../../backup/coverage/lastBackup';
import type { FileBackupState } from '../../../backup/FileBackupFlow';
import type { BackupReading } from '../../../backup/readBackup';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { Button, type ButtonProps } from '../../../ui/controls/Button';
import { SettingsRows } from '../../../ui/controls/SettingsRows';
import { useNow } from '../../../ui/dates/useToday';
import { SteadyText } from '../../../ui/display/SteadyText';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { heading } from '../../../ui/interaction/heading';
import { LiveText } from '../../../ui/interaction/LiveText';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { TabShownContext } from '../../../ui/layout/screenArea';
import { layout, space, type } from '../../../ui/layout/tokens';
import { SettingsPanePresentation } from '../../../ui/pages/pageContexts';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BackupStatusLine } from '../../backup/BackupStatusLine';
import { FolderHint } from '../../backup/FolderHint';
import { usePickedBackup } from '../../backup/usePickedBackup';
import { ReconnectGoogle } from '../../cloud/ReconnectGoogle';
import type { SheetOf } from '../destinations';
import { fileBackupLine } from './fileBackupLine';
import { type BackupReminderProps, ReminderCard } from './ReminderCard';

const EXPLANATIONS: Readonly<Record<BackupFreshness, string>> = {
  current: text('No changes since a confirmed backup of all wallets.'),
  changed: text('Changes since your last confirmed backup. Save a fresh copy of all wallets.'),
  unknown: text('An earlier backup was recorded, but its contents were not tracked. Save a fresh copy.'),
  none: text('No backup save has been confirmed yet.'),
};

export interface SettingsBackupSectionProps extends BackupReminderProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly backupStatus: BackupFreshness;
  readonly backupLine: BackupLine;
  readonly fileBackup: {
    readonly state: FileBackupState;
    readonly start: () => void;
    readonly forgetOutcome: () => void;
  };
  readonly onOpenImport: (file: { readonly name: string; readonly backup: BackupReading }) => void;
  readonly onOpen: (sheet: SheetOf<'backup'>) => void;
  readonly onClose: () => void;
}

/** How current the backups are, and the way to save one, to open one and to be reminded. */
export function SettingsBackupSection(props: SettingsBackupSectionProps) {
  const { forgetOutcome } = props.fileBackup;
  const picking = usePickedBackup(props.onOpenImport);
  const pane = useContext(SettingsPanePresentation);
  const shown = useContext(TabShownContext) && pane?.active !== false;
  // The page stays drawn behind others, and whoever comes back wants to read there when the last backup was.
  useEffect(() => (shown ? forgetOutcome : undefined), [shown, forgetOutcome]);
  if (!shown && picking.error) picking.clearError();
  return (
    <SettingsSectionPage title={text('Backup & restore')} onClose={props.onClose}>
      <FileBackup {...props} picking={picking} />
      <SettingsRows
        rows={[
          {
            icon: 'cloud-outline',
            label: tr('Backup & sync'),
            value: tr('Optional cloud backup and sync'),
            onPress: () => props.onOpen('cloud'),
          },
        ]}
      />
      <ReminderCard {...props} />
    </SettingsSectionPage>
  );
}

interface FileBackupProps extends SettingsBackupSectionProps {
  readonly picking: ReturnType<typeof usePickedBackup>;
}

function FileBackup({ state, backupStatus, backupLine, fileBackup, picking }: FileBackupProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const now = useNow();
  const { fontScale } = useWindowDimensions();
  const { phase, message, error } = fileBackup.state;
  const saving = phase === 'exporting';
  // One outcome at a time, and always the newest.
  const save = () => {
    picking.clearError();
    fileBackup.start();
  };
  const pick = () => {
    fileBackup.forgetOutcome();
    picking.pick();
  };
  return (
    <View style={[shared.card, styles.card]}>
      <Text {...heading(2)} style={styles.title}>
        {tr('Encrypted backup')}
      </Text>
      <BackupStatusLine {...backupLine} />
      <SteadyText
        {...readWhenChanged}
        others={[tr(EXPLANATIONS.current), tr(EXPLANATIONS.changed)]}
        style={styles.explanation}
      >
        {tr(EXPLANATIONS[backupStatus])}
      </SteadyText>
      <HelpInfo
        title={text('Backup details')}
        text={text(
          'Backups stay encrypted. They are saved copies, not live sync; without cloud sync, later changes reach another device only when you import a newer copy.',
        )}
      />
      <View style={styles.buttons}>
        <Button
          icon="share-outline"
          label={text('Save backup file')}
          {...working(saving, text('Save backup file'), text('Preparing backup…'))}
          onPress={save}
          style={styles.save}
        />
        <Button
          kind="outlined"
          icon="download-outline"
          label={text('Import')}
          {...working(picking.busy, text('Import'), text('Opening backup…'))}
          onPress={pick}
          style={styles.import}
        />
      </View>
      {/* What comes of a press takes the place of the last backup's date. Errors have three lines on a phone. */}
      <View style={[styles.outcome, { minHeight: 3 * type.text.lineHeight * fontScale }]}>
        {message ? <LiveText style={styles.explanation}>{tr(message)}</LiveText> : null}
        <ErrorText message={error} />
        <ErrorText message={picking.error} />
        {message || error || picking.error ? null : <Text style={shared.muted}>{fileBackupLine(state, now)}</Text>}
      </View>
      <ReconnectGoogle failure={error} onClearFailure={fileBackup.forgetOutcome} />
      <FolderHint style={shared.muted} />
    </View>
  );
}

/** Both buttons share a row, which other words would break: what is under way is only spoken, and seen as it turns. */
function working(busy: boolean, label: string, spoken: string): Partial<ButtonProps> {
  return { busy, busyLabel: label, ...(busy && { accessibilityLabel: spoken }) };
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.md },
    title: { color: colors.ink, ...type.heading },
    explanation: { color: colors.inkSoft, ...type.text },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
    save: { flexGrow: 2, flexShrink: 1 },
    import: { flexGrow: 1, flexShrink: 1 },
    outcome: { justifyContent: 'center' },
  }),
);
