import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ContentWidthContext, SidebarContext } from '../../layout/screenArea';
import { layout, PAGE_WIDTH, radius, space } from '../../layout/tokens';
import { createThemedStyles } from '../../theme/createThemedStyles';
import { fixedColors } from '../../theme/palette';
import { RaisedSurface } from '../../theme/RaisedSurface';

/**
 * `window` fills the browser's window, `page` holds an editor, `sheet` a shorter form, `short` one that leaves a desk's
 * sheet half empty, `fitted` is as high as its content.
 */
export type PanelSize = 'window' | 'page' | 'sheet' | 'short' | 'fitted';

interface DialogPanelProps {
  readonly size: PanelSize;
  /** Draws no background. */
  readonly clear?: boolean;
  readonly onPressOutside: () => void;
  readonly children: ReactNode;
}

const widths = { page: PAGE_WIDTH, sheet: layout.recoveryWidth, short: layout.recoveryWidth, fitted: 480 };

/**
 * Where a browser shows a modal: a panel over the dimmed page, or the whole window where there is no room for one. All
 * widths share one tree, so that a window can change while somebody types.
 */
export function DialogPanel({ size, clear = false, onPressOutside, children }: DialogPanelProps) {
  const window = useWindowDimensions();
  const styles = usePanelStyles();
  const narrow = size !== 'window' && window.width < widths[size] + 2 * space.section;
  if (size === 'window') return <View style={[styles.fill, !clear && styles.background]}>{children}</View>;
  const whole = narrow && size === 'page';
  return (
    <View style={[styles.fill, narrow ? styles.atBottom : styles.centered]}>
      {whole ? null : (
        <Pressable
          aria-hidden
          tabIndex={-1}
          // A slip beside an editor must not cost what is typed in it.
          onPress={size === 'page' ? undefined : onPressOutside}
          style={styles.outside}
        />
      )}
      <RaisedSurface value={!whole}>
        <Panel size={size} narrow={narrow} width={whole ? window.width : Math.min(widths[size], window.width)}>
          {children}
        </Panel>
      </RaisedSurface>
    </View>
  );
}

interface PanelProps {
  readonly size: Exclude<PanelSize, 'window'>;
  readonly narrow: boolean;
  readonly width: number;
  readonly children: ReactNode;
}

function Panel({ size, narrow, width, children }: PanelProps) {
  const styles = usePanelStyles();
  const [slides] = useState(narrow); // or the panel would come anew when the window changes
  const whole = narrow && size === 'page';
  const { height } = useWindowDimensions();
  return (
    <ContentWidthContext value={width}>
      <SidebarContext value={false}>
        <View
          style={[
            styles.background,
            slides ? styles.slide : styles.rise,
            whole ? styles.fill : [styles.panel, narrow ? styles.bottomPanel : styles.freePanel],
            { width },
            !whole && panelHeight(size, narrow, height - 2 * space.section),
          ]}
        >
          {children}
        </View>
      </SidebarContext>
    </ContentWidthContext>
  );
}

function panelHeight(size: Exclude<PanelSize, 'window'>, narrow: boolean, room: number): ViewStyle {
  const sheetHeight = Math.min(0.85 * room, 720);
  switch (size) {
    case 'page':
      return { height: '100%', maxHeight: 960 };
    case 'sheet':
      return { height: narrow ? '92%' : sheetHeight };
    case 'short':
      // Its header stands where that of a sheet does, and stays there when the content grows.
      return narrow
        ? { height: '92%' }
        : { maxHeight: sheetHeight, marginTop: (room - sheetHeight) / 2, marginBottom: 'auto' };
    case 'fitted':
      return { maxHeight: '85%' };
  }
}

/** How a part of the dialog comes. It leaves the same way. Only a browser draws this, and only it knows keyframes. */
function entrance(milliseconds: number, from: ViewStyle): ViewStyle {
  return {
    animationDuration: `${milliseconds}ms`,
    animationTimingFunction: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
    animationKeyframes: { '0%': from, '100%': { opacity: 1, transform: 'none' } },
  } as ViewStyle;
}

const usePanelStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    fill: { flex: 1 },
    background: { backgroundColor: colors.background },
    centered: { alignItems: 'center', justifyContent: 'center', padding: space.section },
    atBottom: { alignItems: 'center', justifyContent: 'flex-end' },
    slide: entrance(240, { transform: 'translateY(100%)' }),
    rise: entrance(180, { opacity: 0, transform: 'translateY(16px)' }),
    outside: {
      ...StyleSheet.absoluteFill,
      backgroundColor: fixedColors.dim,
      cursor: 'auto',
      ...entrance(180, { opacity: 0 }),
    },
    panel: { overflow: 'hidden', ...outline },
    freePanel: { borderRadius: radius.sheet },
    /** Its sides and foot are those of the window. */
    bottomPanel: {
      borderTopStartRadius: radius.sheet,
      borderTopEndRadius: radius.sheet,
      borderStartWidth: 0,
      borderEndWidth: 0,
      borderBottomWidth: 0,
    },
  }),
);
