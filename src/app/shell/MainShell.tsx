import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dateKey } from '../../ledger/dates';
import type { TransactionInput } from '../../ledger/requests';
import type { Wallet } from '../../ledger/types';
import type { WalletPreferences } from '../../ledger/wallet/preferences';
import { ContentWidthContext } from '../../ui/layout/screenArea';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { TabOverlayHeight } from '../../ui/pages/tabClearance';
import { EntryEditorSurface } from './EntryEditorSurface';
import { createEntryEditor, openEntryEditor } from './entryEditor';
import { ShellBanners, type ShellBannersProps } from './ShellBanners';
import { ShellTabs } from './ShellTabs';
import { shellLayout } from './shellLayout';
import type { TabName } from './tabs';

interface MainShellProps extends ShellBannersProps {
  /** The active wallet. */
  readonly state: Wallet;
  /** Every wallet of the vault, the active one last. */
  readonly wallets: readonly Wallet[];
  readonly onLock: () => void;
  readonly onUpdateSettings: (patch: WalletPreferences) => Promise<void>;
  readonly onSaveTransaction: (input: TransactionInput) => Promise<void>;
}

/** What a person sees while the vault is open. Full-screen editors open as pages over all of it. */
export function MainShell(props: MainShellProps) {
  return (
    <SettingsStack modalHost>
      <MainShellContent {...props} />
    </SettingsStack>
  );
}

function MainShellContent({ state, wallets, onLock, onSaveTransaction, ...banners }: MainShellProps) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const [deckHeight, setDeckHeight] = useState(0);
  const [editor] = useState(createEntryEditor);
  const { sidebar, contentWidth } = shellLayout(measuredWidth ?? window.width, insets, window.fontScale);
  const add = (tab: TabName) => openEntryEditor(editor, tab === 'Calendar' ? { date: dateKey(new Date()) } : {});

  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}>
      <ContentWidthContext value={contentWidth}>
        <TabOverlayHeight value={sidebar ? 0 : deckHeight}>
          <View style={styles.fill}>
            <ShellTabs state={state} desktop={sidebar} onDeckHeight={setDeckHeight} onAdd={add} onLock={onLock} />
          </View>
        </TabOverlayHeight>
      </ContentWidthContext>
      <ShellBanners {...banners} />
      <EntryEditorSurface editor={editor} state={state} wallets={wallets} onSaveTransaction={onSaveTransaction} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
