import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useMobileInsets, type VerticalPadding, verticalInsetPadding } from '../layout/insets';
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
export function useSettingsScrollInsets(style: StyleProp<ViewStyle>): VerticalPadding {
  const bottom = Math.max(usePageOverlay(), useMobileInsets().bottom);
  return verticalInsetPadding(style, 0, bottom);
}
