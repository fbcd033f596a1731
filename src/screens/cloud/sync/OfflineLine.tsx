import { tr } from '../../../localization/translate';
import { LiveText } from '../../../ui/interaction/LiveText';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { SyncActions } from '../cloudScreenProps';

/** Tells that the last cycle found no connection, which is no error. */
export function OfflineLine({ offline }: Pick<SyncActions, 'offline'>) {
  const shared = useSharedStyles();
  if (!offline) return null;
  return <LiveText style={shared.muted}>{tr('Offline. Sync resumes when you’re connected.')}</LiveText>;
}
