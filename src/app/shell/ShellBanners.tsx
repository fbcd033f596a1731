import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { text } from '../../localization/translate';
import { useStore } from '../../ui/display/useStore';
import { FeedbackBanner } from '../../ui/feedback/FeedbackBanner';
import { layout, space } from '../../ui/layout/tokens';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { dismissNotice } from '../commands/preferences';
import { catchUpSchedules } from '../duties/catchUpSchedules';
import { syncTrouble } from '../duties/followCloud';
import { cloudOf } from '../rootCloud';
import { useIsUndoShown } from './entries/UndoToast';
import { useOpenVault, useRootState } from './useOpenVault';
import { useShell } from './useShell';

interface ShellBannersProps {
  readonly place: Pick<ViewStyle, 'bottom' | 'start'>;
  /** Hears how much more of the page is covered. */
  readonly onHeight: (height: number) => void;
}

/**
 * What the root has to say. It comes when something is ready, often while somebody is about to press something, so it
 * floats over the page and moves nothing.
 */
export function ShellBanners({ place, onHeight }: ShellBannersProps) {
  return (
    <View style={[styles.layer, place]} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <Leaving>{useBanner()}</Leaving>
    </View>
  );
}

/**
 * Schedules that could not be brought up to date come before any notice. Both wait while something else floats there
 * that asks for an answer.
 */
function useBanner(): ReactElement | null {
  const { root } = useOpenVault();
  const notice = useRootState((state) => state.notice);
  const saveError = useRootState((state) => state.saveError);
  const saveInProgress = useRootState((state) => state.saveInProgress);
  const reviewing = useStore(root.deadlineReminders, ({ openRequested }) => openRequested);
  const undoShown = useIsUndoShown();
  const trouble = useStore(cloudOf(root).syncState, syncTrouble);
  const onCloudPage = useStore(useShell().view, ({ tab, cloud }) => tab === 'Settings' && cloud);
  if (reviewing) return null;
  if (saveError) {
    return (
      <Floating key="save-error">
        <FeedbackBanner
          urgent
          message={saveError}
          action={text('Retry schedule update')}
          busy={saveInProgress}
          onAction={() => void catchUpSchedules(root)}
        />
      </Floating>
    );
  }
  // The page that it points to says the same.
  if (!notice || undoShown || (onCloudPage && notice === trouble)) return null;
  return (
    <Floating key="notice">
      <FeedbackBanner message={notice} onDismiss={() => dismissNotice(root)} />
    </Floating>
  );
}

function Floating({ children }: { readonly children: ReactNode }) {
  const { ground, banner } = useStyles();
  return (
    <Appear>
      <View aria-hidden style={ground} />
      <View style={banner}>{children}</View>
    </Appear>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', end: 0, pointerEvents: 'box-none' } });

const GROUND_RISE = space.lg;
/** Down to the deck. */
const FOOT = space.md + space.sm;

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    /** Rows that scroll on below it fade out, as they do before the deck. */
    ground: {
      position: 'absolute',
      top: -GROUND_RISE,
      bottom: -FOOT,
      start: 0,
      end: 0,
      backgroundImage: `linear-gradient(to bottom, ${colors.background}00, ${colors.background} ${2 * GROUND_RISE}px)`,
      pointerEvents: 'none',
    },
    banner: { width: '100%', maxWidth: layout.contentWidth, alignSelf: 'center', ...sidePadding },
  }),
);
