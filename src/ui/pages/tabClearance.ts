import { createContext, useContext } from 'react';
import { useMobileInsets } from '../layout/insets';
import { space } from '../layout/tokens';
import { useSettingsPage } from './pageContexts';

/** Height of the floating tab deck that the main shell draws over its tabs. */
export const TabOverlayHeight = createContext(0);

/** Bottom padding that lets the content of a tab scroll clear of the deck. */
export function useTabClearance(): number {
  const deck = useContext(TabOverlayHeight);
  return space.section + Math.max(deck, useMobileInsets().bottom);
}

/** The deck's height where it covers the page, else 0. */
export const PaneUnderDeck = createContext(false);
export function usePageOverlay(): number {
  const deck = useContext(TabOverlayHeight);
  const pane = useContext(PaneUnderDeck);
  const page = useSettingsPage();
  return (page ? page.hasTabBar : pane) ? deck : 0;
}
