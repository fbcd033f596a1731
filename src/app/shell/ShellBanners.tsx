import { type ReactElement, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { asksToReconnect } from '../../cloud/storage/googleMessages';
import { text, tr } from '../../localization/translate';
import { useGoogleConnect } from '../../screens/cloud/useGoogleConnect';
import { useStore } from '../../ui/display/useStore';
import { FeedbackBanner } from '../../ui/feedback/FeedbackBanner';
import { useAccessibilityAnnouncement } from '../../ui/interaction/useAccessibilityAnnouncement';
import { layout, space } from '../../ui/layout/tokens';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { fade } from '../../ui/theme/fade';
import { connectGoogle } from '../commands/cloudConnections';
import { dismissNotice } from '../commands/preferences';
import { catchUpSchedules } from '../duties/catchUpSchedules';
import { syncTrouble } from '../duties/followCloud';
import { cloudOf } from '../rootCloud';
import { BackupNotice } from './BackupNotice';
import { useIsUndoShown } from './entries/UndoToast';
import { useScrolledAway } from './navigation/scrolledAway';
import { useOpenVault, useRootState } from './useOpenVault';
import { useShell } from './useShell';

interface ShellBannersProps {
  readonly place: Pick<ViewStyle, 'bottom' | 'start'>;
  /** Down to the deck, or to the end of the page. */
  readonly foot: number;
  readonly onHeight: (height: number) => void;
}

/**
 * What the root has to say. It comes when something is ready, often while somebody is about to press something, so it
 * floats over the page and moves nothing.
 */
export function ShellBanners({ place, foot, onHeight }: ShellBannersProps) {
  const { gone, onFocus } = useScrolledAway();
  return (
    <View
      style={[styles.layer, place, gone]}
      onFocus={onFocus}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <Leaving>{useBanner(foot)}</Leaving>
    </View>
  );
}

/**
 * Schedules that could not be brought up to date come before any notice, and changes without a backup after it, beside
 * the wallet that they are in. All wait while something else floats there that asks for an answer.
 */
function useBanner(foot: number): ReactElement | null {
  const { root } = useOpenVault();
  const notice = useRootState((state) => state.notice);
  const saveError = useRootState((state) => state.saveError);
  const saveInProgress = useRootState((state) => state.saveInProgress);
  const reviewing = useStore(root.deadlineReminders, ({ openRequested }) => openRequested);
  const undoShown = useIsUndoShown();
  const trouble = useStore(cloudOf(root).syncState, syncTrouble);
  const { view } = useShell();
  const onCloudPage = useStore(view, ({ tab, cloud }) => tab === 'Settings' && cloud);
  const onWallet = useStore(view, ({ tab }) => tab === 'Wallet');
  const backupDue = useStore(root.backupState, ({ changesDue }) => changesDue);
  if (reviewing) return null;
  if (saveError) {
    return (
      <Floating key="save-error" foot={foot} news={saveError}>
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
  if (undoShown) return null;
  // The page that it points to says the same.
  if (notice && !(onCloudPage && notice === trouble)) {
    return (
      <Floating key="notice" foot={foot} news={notice}>
        <Notice message={notice} />
      </Floating>
    );
  }
  if (!backupDue || !onWallet) return null;
  return (
    <Floating key="backup" foot={foot}>
      <BackupNotice />
    </Floating>
  );
}

/** Tells what nobody else tells, such as the failure of a page that was left. With it comes the sign-in it may ask for. */
function Notice({ message }: { readonly message: string }) {
  const { root } = useOpenVault();
  const dismiss = () => dismissNotice(root);
  const [failed, setFailed] = useState({ message, why: '' });
  const { busy, connect } = useGoogleConnect({
    onConnected: async (connection) => {
      await connectGoogle(root, connection);
      dismiss();
    },
    onError: (why) => setFailed({ message, why }),
  });
  const shown = (failed.message === message && failed.why) || message;
  const action = asksToReconnect(message) ? text('Connect Google Drive') : undefined; // also after a first attempt
  return <FeedbackBanner message={shown} action={action} busy={busy} onAction={connect} onDismiss={dismiss} />;
}

interface FloatingProps {
  readonly foot: number;
  /** What has just happened, as English source text. */
  readonly news?: string;
  readonly children: ReactNode;
}

function Floating({ foot, news, children }: FloatingProps) {
  useAccessibilityAnnouncement(news && tr(news));
  const { ground, banner } = useStyles();
  const { height } = useWindowDimensions();
  return (
    <Appear>
      <View aria-hidden style={[ground, { bottom: -foot }]} />
      <View style={banner}>
        <ScrollView style={[styles.scroller, { maxHeight: height * LARGEST_SHARE }]}>{children}</ScrollView>
      </View>
    </Appear>
  );
}

/** Of the window's height, or long texts in large letters would leave nothing of the page. */
const LARGEST_SHARE = 0.4;

const styles = StyleSheet.create({
  layer: { position: 'absolute', end: 0, pointerEvents: 'box-none' },
  scroller: { flexGrow: 0 },
});

const GROUND_RISE = space.lg;

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    /** Rows that scroll on below it fade out, as they do before the deck. */
    ground: {
      position: 'absolute',
      top: -GROUND_RISE,
      start: 0,
      end: 0,
      backgroundImage: fade('bottom', colors.background, `${2 * GROUND_RISE}px`),
      pointerEvents: 'none',
    },
    banner: { width: '100%', maxWidth: layout.contentWidth, alignSelf: 'center', ...sidePadding },
  }),
);
