import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { text } from '../../localization/translate';
import { FeedbackBanner } from '../../ui/feedback/FeedbackBanner';
import { layout, space } from '../../ui/layout/tokens';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { dismissNotice } from '../commands/preferences';
import { catchUpSchedules } from '../duties/catchUpSchedules';
import { useOpenVault, useRootState } from './useOpenVault';

/** What the root has to say, below the tabs. */
export function ShellBanners() {
  return <Leaving>{useBanner()}</Leaving>;
}

/** Schedules that could not be brought up to date come before any notice. */
function useBanner(): ReactElement | null {
  const { root } = useOpenVault();
  const notice = useRootState((state) => state.notice);
  const saveError = useRootState((state) => state.saveError);
  const saveInProgress = useRootState((state) => state.saveInProgress);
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
          onAction={() => void catchUpSchedules(root)}
        />
      </Appear>
    );
  }
  if (!notice) return null;
  return (
    <Appear key="notice" style={place}>
      <FeedbackBanner message={notice} onDismiss={() => dismissNotice(root)} />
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
