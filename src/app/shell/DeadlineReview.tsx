import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DeadlineReviewPrompt } from '../../screens/planning/schedules/DeadlineReviewPrompt';
import { useStore } from '../../ui/display/useStore';
import { space } from '../../ui/layout/tokens';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { switchWallet } from '../commands/wallets';
import { closeEntryDetails } from './entries/entryDetails';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** Above the tabs from the tap on a deadline's reminder until it is dismissed: several wallets can have one. */
export function DeadlineReview({ bottom }: { readonly bottom: number }) {
  const { root, wallets } = useOpenVault();
  const shell = useShell();
  const { top } = useSafeAreaInsets();
  const requested = useStore(root.deadlineReminders, ({ openRequested }) => openRequested);
  useEffect(() => {
    if (!requested) return;
    closeEntryDetails(shell); // on phones a page over the tabs would cover it
    shell.view.set({ over: undefined });
  }, [requested, shell]);
  const open = async (walletId: string) => {
    await switchWallet(root, walletId);
    root.deadlineReminders.set({ reviewing: true });
  };
  return (
    <Leaving>
      {requested ? (
        <Appear style={[styles.place, { top: top + space.lg, bottom }]}>
          <DeadlineReviewPrompt
            wallets={wallets}
            onOpen={open}
            onDismiss={() => root.deadlineReminders.set({ openRequested: undefined })}
          />
        </Appear>
      ) : null}
    </Leaving>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    start: space.lg,
    end: space.lg,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
});
