import { createContext, useContext } from 'react';
import { useMobileInsets } from '../layout/insets';
import { space } from '../layout/tokens';
import { useSettingsPage } from './pageContexts';

/** Height of the floating tab deck that the main shell draws over its tabs. A window over them has none. */
export const TabOverlayHeight = createContext(0);

/** Bottom padding that lets the content of a tab scroll clear of the deck. */
export function useTabClearance(): number {
  const deck = useContext(TabOverlayHeight);
  return space.section + Math.max(deck, useMobileInsets().bottom);
}

/** The deck's height where it covers the page, or the pane beside a list, else 0. */
export function usePageOverlay(): number {
  const deck = useContext(TabOverlayHeight);
  return useSettingsPage()?.hasTabBar === false ? 0 : deck;
}
