import { View } from 'react-native';
import { text } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { FeedbackBanner } from '../../../ui/feedback/FeedbackBanner';
import { space } from '../../../ui/layout/tokens';
import { useSaving } from '../../../ui/pages/useSaving';

interface BackupChangeNoticeProps {
  readonly onOpenBackup: () => void;
  /** Settles when it is remembered that the changes were seen. */
  readonly onDismiss: () => Promise<void>;
}

/** Asks for a backup while there are changes that none covers. */
export function BackupChangeNotice({ onOpenBackup, onDismiss }: BackupChangeNoticeProps) {
  const { busy, error, save } = useSaving({ fallback: text('Could not save this change. Try it again.') });
  return (
    <View style={{ gap: space.sm }}>
      <FeedbackBanner
        message={text('Save a backup of your latest changes.')}
        action={text('Review backup')}
        busy={busy}
        onAction={onOpenBackup}
        onDismiss={() => void save(onDismiss)}
      />
      <ErrorText message={error} />
    </View>
  );
}
