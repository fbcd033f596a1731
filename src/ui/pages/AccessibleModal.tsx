import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalWindow } from './dialogs/ModalWindow';
import type { ModalWindowProps } from './dialogs/modalWindowProps';
import type { SheetOption } from './Pages';
import { SettingsPanePresentation, useSettingsPage, useSettingsStack } from './pageContexts';
import { SettingsSurface } from './SettingsSurface';
import { TabOverlayHeight } from './tabClearance';

export interface AccessibleModalProps
  extends Pick<
    ModalWindowProps,
    | 'animationType'
    | 'transparent'
    | 'onDismiss'
    | 'onShow'
    | 'statusBarTranslucent'
    | 'navigationBarTranslucent'
    | 'short'
  > {
  readonly visible: boolean;
  readonly children?: ReactNode;
  readonly presentationStyle?: 'pageSheet' | 'fullScreen' | 'overFullScreen';
  /** The user removed the content: the owner hides it. */
  readonly onRequestClose?: () => void;
  /** For now, `onRequestClose` leads a step back inside the content, which stays. */
  readonly stepsBack?: boolean;
  /** A full editor, which the main shell shows as a page over everything. */
  readonly nativeEditor?: boolean;
  readonly sheet?: SheetOption;
}

/**
 * Shows an editor, sheet or picker while its owner says so: as a page of the enclosing settings
 * stack, in the side pane of a wide settings screen, or in a window of its own.
 */
export function AccessibleModal({ nativeEditor = false, sheet, ...modal }: AccessibleModalProps) {
  const pane = useContext(SettingsPanePresentation);
  const asPage = useStandsAsPage(modal, nativeEditor || sheet !== undefined);
  const visible = modal.visible && pane?.active !== false;
  // What opens inside follows the ordinary rules again.
  const children = <SettingsPanePresentation value={undefined}>{modal.children}</SettingsPanePresentation>;

  if (pane?.inline) return visible ? <View style={styles.pane}>{children}</View> : null;
  if (!asPage) {
    return (
      <ModalWindow {...modal} visible={visible}>
        <TabOverlayHeight value={0}>{children}</TabOverlayHeight>
      </ModalWindow>
    );
  }
  return (
    <SettingsSurface {...modal} visible={visible} sheet={sheet} atRoot={pane !== undefined}>
      {children}
    </SettingsSurface>
  );
}

function useStandsAsPage(modal: Omit<AccessibleModalProps, 'sheet'>, belongsInHost: boolean): boolean {
  const stack = useSettingsStack();
  const inPage = useSettingsPage() !== undefined;
  if (!stack || modal.transparent || modal.presentationStyle === 'overFullScreen') return false;
  return !stack.modalHost || belongsInHost || inPage;
}

const styles = StyleSheet.create({ pane: { flex: 1 } });
