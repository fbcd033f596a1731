import { createContext, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaProvider, type SafeAreaProviderProps } from 'react-native-safe-area-context';
import type { Region } from './foldSplit';

/** Replaces the window's width as the width that the screens below lay out against. */
export const ContentWidthContext = createContext<number | undefined>(undefined);
/** The window's own layout margins, where a platform reports them. */
export const LayoutMarginsContext = createContext<{ readonly left: number; readonly right: number } | undefined>(
  undefined,
);
/** Whether the main navigation stands beside the screen. */
export const SidebarContext = createContext(false);
/** Whether a tab bar stands above the screen. */
export const TopTabBarContext = createContext(false);
/** Whether the tab around the screen is the one that is shown. The others keep their pages. */
export const TabShownContext = createContext(true);
/** The device's fold, where there is one. */
export const FoldContext = createContext<Region | undefined>(undefined);

// No platform reports margins, a top tab bar or a fold yet. One that does provides the three
// contexts in these two components.

/** Measures the safe area anew for everything inside it. */
export function ScreenAreaProvider({ children, ...area }: SafeAreaProviderProps) {
  return <SafeAreaProvider {...area}>{children}</SafeAreaProvider>;
}

/** Fills its parent. */
export function LayoutMarginsProvider({
  children,
  style,
}: {
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}) {
  return <View style={[styles.fill, style]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
