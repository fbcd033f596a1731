import { View } from 'react-native';
import type { BackupLine } from '../../backup/coverage/lastBackup';
import { tr } from '../../localization/translate';
import { StatusLine } from '../../ui/feedback/StatusLine';

/** How long ago the vault's latest backup was, with a warning when changes have waited for long. */
export function BackupStatusLine({ text, stale, notes = [] }: BackupLine & { readonly notes?: readonly string[] }) {
  return (
    <View testID="backup-status-line" aria-live="polite">
      <StatusLine
        icon={stale ? 'alert-circle-outline' : 'time-outline'}
        text={text}
        notes={notes}
        warning={stale ? tr('Changes since then are not backed up.') : undefined}
      />
    </View>
  );
}
