import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ContentWidthContext } from '../../layout/screenArea';
import { layout, radius, space } from '../../layout/tokens';
import { createThemedStyles } from '../../theme/createThemedStyles';
import { fixedColors } from '../../theme/palette';

/** `window` fills the browser's window, `page` holds an editor, `sheet` a shorter form, `fitted` is as high as its content. */
export type PanelSize = 'window' | 'page' | 'sheet' | 'fitted';

interface DialogPanelProps {
  readonly size: PanelSize;
  /** Draws no background. */
  readonly clear?: boolean;
  readonly onPressOutside: () => void;
  readonly children: ReactNode;
}

const widths = { page: layout.contentWidth, sheet: layout.recoveryWidth, fitted: 480 };

/** Where a browser shows a modal: a panel over the dimmed page, or the whole window where there is no room for one. */
export function DialogPanel({ size, clear = false, onPressOutside, children }: DialogPanelProps) {
  const window = useWindowDimensions();
  const styles = usePanelStyles();
  const narrow = window.width < layout.formWidth;
  if (size === 'window' || (narrow && size === 'page')) {
    return <View style={[styles.fill, !clear && styles.background]}>{children}</View>;
  }
  const width = Math.min(widths[size], window.width);
  return (
    <View style={[styles.fill, narrow ? styles.atBottom : styles.centered]}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        // A slip beside an editor must not cost what is typed in it.
        onPress={size === 'page' ? undefined : onPressOutside}
        style={styles.outside}
      />
      <ContentWidthContext value={width}>
        <View style={[styles.panel, narrow && styles.bottomPanel, { width }, panelHeight(size, narrow)]}>
          {children}
        </View>
      </ContentWidthContext>
    </View>
  );
}

function panelHeight(size: Exclude<PanelSize, 'window'>, narrow: boolean): ViewStyle {
  switch (size) {
    case 'page':
      return { height: '100%', maxHeight: 960 };
    case 'sheet':
      return narrow ? { height: '92%' } : { height: '85%', maxHeight: 720 };
    case 'fitted':
      return { maxHeight: '85%' };
  }
}

// Only a browser draws this, and only it knows keyframes.
const rise = {
  animationDuration: '180ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: {
    '0%': { opacity: 0, transform: 'translateY(16px)' },
    '100%': { opacity: 1, transform: 'none' },
  },
} as ViewStyle;

const usePanelStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    fill: { flex: 1 },
    background: { backgroundColor: colors.background },
    centered: { alignItems: 'center', justifyContent: 'center', padding: space.section },
    atBottom: { justifyContent: 'flex-end' },
    outside: { ...StyleSheet.absoluteFill, backgroundColor: fixedColors.dim, cursor: 'auto' },
    panel: { backgroundColor: colors.background, borderRadius: radius.sheet, overflow: 'hidden', ...outline, ...rise },
    bottomPanel: { borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  }),
);
