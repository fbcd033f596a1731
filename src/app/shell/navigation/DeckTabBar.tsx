import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { TabName } from '../tabs';
import { Deck } from './Deck';
import { Sidebar } from './Sidebar';

interface DeckTabBarProps extends BottomTabBarProps {
  /** A sidebar instead of the floating deck. */
  readonly desktop: boolean;
  /** Hears how much of the page the deck covers. */
  readonly onHeight: (height: number) => void;
  readonly onAdd: (tab: TabName) => void;
  readonly walletName: string;
  readonly currency: string;
}

/** The navigation of the open vault, with the button that every new entry begins with. */
export function DeckTabBar({ desktop, onHeight, onAdd, walletName, currency, ...tabs }: DeckTabBarProps) {
  const add = () => onAdd(tabs.state.routeNames[tabs.state.index] as TabName);
  return desktop ? (
    <Sidebar tabs={tabs} onAdd={add} walletName={walletName} currency={currency} />
  ) : (
    <Deck tabs={tabs} onAdd={add} onHeight={onHeight} />
  );
}
