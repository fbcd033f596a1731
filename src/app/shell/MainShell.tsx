import { useEffect, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { referenceQuote } from '../../cloud/rates/referenceRates';
import { labelled, tr } from '../../localization/translate';
import { LookUpRateContext } from '../../screens/rates/lookUpRate';
import { TransactionActionsContext } from '../../screens/rows/transactionActions';
import { useStore } from '../../ui/display/useStore';
import { announce } from '../../ui/interaction/useAccessibilityAnnouncement';
import { ContentWidthContext, SidebarContext } from '../../ui/layout/screenArea';
import { space } from '../../ui/layout/tokens';
import { useLowWindow } from '../../ui/layout/useLowWindow';
import { useBackButton } from '../../ui/pages/dialogs/useBackButton';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { SIDE_PAGE_WIDTH } from '../../ui/pages/SidePage';
import { TabOverlayHeight } from '../../ui/pages/tabClearance';
import { type Root, unlockedVault } from '../root';
import { BalanceSurface } from './BalanceSurface';
import { ComparisonSurface } from './ComparisonSurface';
import { DeadlineReview } from './DeadlineReview';
import { EntryDetailsSurface } from './entries/EntryDetailsSurface';
import { EntryEditorSurface } from './entries/EntryEditorSurface';
import { actOnRow } from './entries/entryDetails';
import { UndoToast } from './entries/UndoToast';
import { AddEntryIntroduction } from './introduction/AddEntryIntroduction';
import { ShellTabs } from './navigation/ShellTabs';
import { followScrolling } from './navigation/scrolledAway';
import { SIDEBAR_WIDTH, shellLayout } from './navigation/shellLayout';
import { SchedulesSurface } from './SchedulesSurface';
import { ShellBanners } from './ShellBanners';
import { createShell } from './shell';
import { useOpenVault } from './useOpenVault';
import { ShellContext, useShell } from './useShell';

/** What a person sees while the vault is open. Full-screen editors open as pages over all of it. */
export function MainShell() {
  const { root } = useOpenVault();
  const [shell] = useState(() => createShell(root));
  const [act] = useState(() => actOnRow.bind(undefined, shell)); // the same for all time, or every row would draw again
  useSpokenWallet(root);
  return (
    <ShellContext value={shell}>
      <TransactionActionsContext value={act}>
        <LookUpRateContext value={referenceQuote}>
          <SettingsStack modalHost>
            <MainShellContent />
          </SettingsStack>
        </LookUpRateContext>
      </TransactionActionsContext>
    </ShellContext>
  );
}

/** Phones draw the wallet's name where no screen reader can be led to. In a browser it has the focus. */
function useSpokenWallet(root: Root): void {
  useEffect(() => {
    const name = unlockedVault(root)?.wallet.settings.walletName;
    if (name && Platform.OS !== 'web') announce(labelled(tr('Wallet'), name));
  }, [root]);
}

function MainShellContent() {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const [deckHeight, setDeckHeight] = useState(0);
  const [bannerHeight, setBannerHeight] = useState(0);
  const { sidebar, contentWidth } = shellLayout(measuredWidth ?? window.width, insets, window.fontScale);
  const shell = useShell();
  const low = useLowWindow();
  useEffect(() => (low ? followScrolling(shell) : undefined), [low, shell]);
  const previous = useStore(shell.view, ({ tab, openedFrom }) => (tab === 'Wallet' ? openedFrom : 'Wallet'));
  useBackButton(previous && (() => shell.goTo(previous)), { beneath: true }); // otherwise a browser would leave the app
  const aboveFoot = insets.bottom + space.section;
  const aboveDeck = sidebar ? aboveFoot : Math.max(deckHeight, insets.bottom + 80) + space.md;
  const isDeckGone = useStore(shell.view, ({ scrolledAway }) => scrolledAway);
  const deck = sidebar ? 0 : deckHeight;
  const beside = useStore(shell.details, ({ open, modal }) => sidebar && open && !modal);

  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}>
      <SidebarContext value={sidebar}>
        <View style={styles.columns}>
          <ContentWidthContext value={contentWidth - (beside ? SIDE_PAGE_WIDTH : 0)}>
            <TabOverlayHeight value={bannerHeight > 0 ? aboveDeck + bannerHeight : deck}>
              <View style={styles.fill}>
                <ShellTabs desktop={sidebar} onDeckHeight={setDeckHeight} />
                <ShellBanners
                  place={{ bottom: aboveDeck, start: sidebar ? SIDEBAR_WIDTH + StyleSheet.hairlineWidth : 0 }}
                  foot={aboveDeck - deck}
                  onHeight={setBannerHeight}
                />
              </View>
            </TabOverlayHeight>
          </ContentWidthContext>
          <EntryDetailsSurface beside={sidebar} />
          <AddEntryIntroduction sidebar={sidebar} />
          <DeadlineReview bottom={aboveDeck} />
          <UndoToast bottom={isDeckGone ? aboveFoot : aboveDeck} />
        </View>
      </SidebarContext>
      <BalanceSurface />
      <SchedulesSurface />
      <ComparisonSurface />
      <EntryEditorSurface />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, columns: { flex: 1, flexDirection: 'row' } });
