import { Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { SyncActions } from '../cloudScreenProps';

/** Tells that the last cycle found no connection, which is no error. */
export function OfflineLine({ offline }: Pick<SyncActions, 'offline'>) {
  const shared = useSharedStyles();
  if (!offline) return null;
  return (
    <Text {...readWhenChanged} style={shared.muted}>
      {tr('Offline. Sync resumes when you’re connected.')}
    </Text>
  );
}
