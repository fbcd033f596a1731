import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useMobileInsets, verticalInsetPadding } from '../layout/insets';
import { useLowWindow } from '../layout/useLowWindow';
import { useSettingsPage } from './pageContexts';
import { usePageOverlay } from './tabClearance';

export interface SettingsLayoutProps extends ViewProps {
  /** The content scrolls under the tab deck and clears it by itself, with `useSettingsScrollInsets`. */
  readonly scrollUnderTabBar?: boolean;
  readonly edges?: readonly ('top' | 'bottom')[];
}

/** The outermost view of a page, clear of the system's bars. */
export function SettingsLayout({
  scrollUnderTabBar = false,
  edges = ['top', 'bottom'],
  style,
  ...view
}: SettingsLayoutProps) {
  const inPage = useSettingsPage() !== undefined;
  const insets = useMobileInsets();
  const overlay = usePageOverlay();
  // A page's own header covers the top.
  const top = !inPage && edges.includes('top') ? insets.top : 0;
  const safeBottom = inPage || edges.includes('bottom') ? insets.bottom : 0;
  const bottom = scrollUnderTabBar ? 0 : Math.max(safeBottom, overlay);
  return <View {...view} style={[style, verticalInsetPadding(style, top, bottom)]} />;
}

/** Lets the last rows of scrolling content rise above the tab deck. */
export function useSettingsScrollInsets(style: StyleProp<ViewStyle>): ViewStyle {
  const deck = usePageOverlay();
  const { bottom } = useMobileInsets();
  // A low window's deck goes with the page, as long as that can scroll at all.
  if (useLowWindow() && deck > 0) return { minHeight: '101%' };
  return verticalInsetPadding(style, 0, Math.max(deck, bottom));
}
