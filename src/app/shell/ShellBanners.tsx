import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { text } from '../../localization/translate';
import { FeedbackBanner } from '../../ui/feedback/FeedbackBanner';
import { layout, space } from '../../ui/layout/tokens';
import { Appear } from '../../ui/motion/Appear';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

export interface ShellBannersProps {
  /** One notice of the root, as English source text; empty for none. */
  readonly notice: string;
  readonly onDismissNotice: () => void;
  /** Why the schedules could not be brought up to date. It comes before every notice. */
  readonly saveError: string;
  readonly saveInProgress: boolean;
  readonly onRetrySave?: () => void;
}

/** What the root has to say, below the tabs. */
export function ShellBanners(props: ShellBannersProps) {
  const { notice, onDismissNotice, saveError, saveInProgress, onRetrySave } = props;
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const place = [styles.banner, { marginBottom: Math.max(bottom, space.md) }];
  if (saveError) {
    return (
      <Appear key="save-error" style={place}>
        <FeedbackBanner
          urgent
          message={saveError}
          action={text('Retry schedule update')}
          busy={saveInProgress}
          onAction={onRetrySave}
        />
      </Appear>
    );
  }
  if (!notice) return null;
  return (
    <Appear key="notice" style={place}>
      <FeedbackBanner message={notice} onDismiss={onDismissNotice} />
    </Appear>
  );
}

const useStyles = createThemedStyles((_colors, _outline, sidePadding) =>
  StyleSheet.create({
    banner: {
      width: '100%',
      maxWidth: layout.contentWidth,
      alignSelf: 'center',
      paddingTop: space.sm,
      ...sidePadding,
    },
  }),
);
