import { type CSSProperties, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '../layout/useLatest';
import { useThemeColors } from '../theme/appearance';
import { AccessibleModal } from './AccessibleModal';
import { useBrowserFocus, useKeptFocus } from './dialogs/browserFocus';
import { useBackButton } from './dialogs/useBackButton';
import type { SidePageProps } from './sidePageProps';

/** How much of the content's width it takes when it stands beside it. */
export const SIDE_PAGE_WIDTH = 420;

/** A panel at the end of a wide window, or a dialog over a narrow one. */
export function SidePage({ beside, visible, onRequestClose, stepsBack, children }: SidePageProps) {
  if (!beside) {
    return (
      <AccessibleModal
        nativeEditor
        visible={visible}
        presentationStyle="fullScreen"
        onRequestClose={onRequestClose}
        stepsBack={stepsBack}
      >
        {children}
      </AccessibleModal>
    );
  }
  return visible ? <SidePanel onRequestClose={onRequestClose}>{children}</SidePanel> : null;
}

function SidePanel({ onRequestClose, children }: Pick<SidePageProps, 'onRequestClose' | 'children'>) {
  const panel = useRef<HTMLElement>(null);
  const { background, border } = useThemeColors();
  useBrowserFocus(panel, true);
  useKeptFocus(panel);
  useBackButton(onRequestClose);
  useEscape(onRequestClose);
  return (
    <aside ref={panel} tabIndex={-1} style={panelStyle}>
      <View style={[styles.panel, { backgroundColor: background, borderColor: border }]}>{children}</View>
    </aside>
  );
}

/** Wherever the focus is: a press beside the panel takes it away. What stands above the panel hears the key before. */
function useEscape(close: () => void): void {
  const latest = useLatest(close);
  useEffect(() => {
    const hear = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) latest.current();
    };
    window.addEventListener('keydown', hear);
    return () => window.removeEventListener('keydown', hear);
  }, [latest]);
}

const panelStyle: CSSProperties = { display: 'flex', width: SIDE_PAGE_WIDTH, outline: 'none' };

const styles = StyleSheet.create({ panel: { flex: 1, borderStartWidth: StyleSheet.hairlineWidth } });
