import { useContext, useState } from 'react';
import { View } from 'react-native';
import type { BackupLine } from '../../backup/coverage/lastBackup';
import { tr } from '../../localization/translate';
import { StatusLine } from '../../ui/feedback/StatusLine';
import { TabShownContext } from '../../ui/layout/screenArea';

interface BackupStatusLineProps extends BackupLine {
  readonly notes?: readonly string[];
}

/** How long ago the vault's latest backup was, with a warning when changes have waited for long. */
export function BackupStatusLine(line: BackupStatusLineProps) {
  const shown = useContext(TabShownContext);
  return <StatusOfVisit key={String(shown)} {...line} />;
}

/** A new backup ends the warning. Its room stays until the next visit, or the button just pressed would move up. */
function StatusOfVisit({ text, stale, notes = [] }: BackupStatusLineProps) {
  const [warnedHeight, setWarnedHeight] = useState(0);
  return (
    <View
      testID="backup-status-line"
      aria-live="polite"
      onLayout={({ nativeEvent }) => stale && setWarnedHeight(nativeEvent.layout.height)}
      style={!stale && { minHeight: warnedHeight }}
    >
      <StatusLine
        icon={stale ? 'alert-circle-outline' : 'time-outline'}
        text={text}
        notes={notes}
        warning={stale ? tr('Changes since then are not backed up.') : undefined}
      />
    </View>
  );
}
