import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { layout } from './tokens';

export type ScreenGutter = { readonly paddingLeft: number; readonly paddingRight: number };
export type VerticalPadding = { readonly paddingTop?: number; readonly paddingBottom?: number };

export function useScreenInset(): { readonly left: number; readonly right: number } {
  const { left, right } = useSafeAreaInsets();
  return { left: left + layout.screenInset, right: right + layout.screenInset };
}

export function useScreenGutter(): ScreenGutter {
  const { left, right } = useScreenInset();
  return { paddingLeft: left, paddingRight: right };
}

export function useMobileInsets(): { readonly top: number; readonly bottom: number } {
  const { top, bottom } = useSafeAreaInsets();
  return { top, bottom };
}

/** The style's own vertical padding plus the extras. A side without an extra is left out and stays as the style has it. */
export function verticalInsetPadding(
  style: StyleProp<ViewStyle>,
  extraTop: number,
  extraBottom: number,
): VerticalPadding {
  const own = StyleSheet.flatten(style) ?? {};
  const top = own.paddingTop ?? own.paddingVertical ?? own.padding;
  const bottom = own.paddingBottom ?? own.paddingVertical ?? own.padding;
  return {
    ...(extraTop > 0 && { paddingTop: (typeof top === 'number' ? top : 0) + extraTop }),
    ...(extraBottom > 0 && { paddingBottom: (typeof bottom === 'number' ? bottom : 0) + extraBottom }),
  };
}

/** Keeps scrolling content clear of the system's bars. Pass `top: false` where a header already covers the top. */
export function useScrollContentInsets(
  style: StyleProp<ViewStyle>,
  { top = true, bottomClearance = 0 }: { readonly top?: boolean; readonly bottomClearance?: number } = {},
): VerticalPadding {
  const insets = useMobileInsets();
  return verticalInsetPadding(style, top ? insets.top : 0, insets.bottom + bottomClearance);
}
