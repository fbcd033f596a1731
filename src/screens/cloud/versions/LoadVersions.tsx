/*
 * Draws the button that loads or refreshes the backup versions, with a summary below it once there
 * is a list. The list, the busy state and the loading itself belong to `versions`.
 */
import { Text } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { BackupVersions } from './useBackupVersions';
import { versionsSummary } from './versionSizes';

interface LoadVersionsProps {
  readonly versions: BackupVersions;
  readonly disabled: boolean;
}

/** Asks the account for its versions, and says how many there are. */
export function LoadVersions({ versions: { files, busy, load }, disabled }: LoadVersionsProps) {
  const shared = useSharedStyles();
  // Undefined `files` means nothing has been loaded yet, so no text appears. An empty list is an
  // answer, and says that no backups were found.
  return (
    <>
      <Button
        kind="outlined"
        label={files ? text('Refresh versions') : text('Load backup versions')}
        busy={busy}
        busyLabel={text('Loading versions…')}
        disabled={disabled}
        onPress={load}
      />
      {files ? (
        <Text style={shared.muted}>
          {files.length > 0 ? versionsSummary(files) : tr('No backups found in this account.')}
        </Text>
      ) : null}
    </>
  );
}
