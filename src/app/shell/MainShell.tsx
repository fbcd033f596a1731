import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dateKey } from '../../ledger/dates';
import { ContentWidthContext } from '../../ui/layout/screenArea';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { TabOverlayHeight } from '../../ui/pages/tabClearance';
import { EntryEditorSurface } from './EntryEditorSurface';
import { createEntryEditor, openEntryEditor } from './entryEditor';
import { ShellBanners } from './ShellBanners';
import { ShellTabs } from './ShellTabs';
import { shellLayout } from './shellLayout';
import type { TabName } from './tabs';

/** What a person sees while the vault is open. Full-screen editors open as pages over all of it. */
export function MainShell() {
  return (
    <SettingsStack modalHost>
      <MainShellContent />
    </SettingsStack>
  );
}

function MainShellContent() {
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
            <ShellTabs desktop={sidebar} onDeckHeight={setDeckHeight} onAdd={add} />
          </View>
        </TabOverlayHeight>
      </ContentWidthContext>
      <ShellBanners />
      <EntryEditorSurface editor={editor} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
