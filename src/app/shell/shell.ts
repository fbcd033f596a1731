import type { HostInstance } from 'react-native';
import type { CategoryActivityFilter } from '../../ledger/activity/activity';
import type { MonthKey } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';
import { createStore, type Store } from '../../platform/store';
import type { Root } from '../root';
import {
  CLOSED_DETAILS,
  CLOSED_EDITOR,
  type DeletionUndo,
  type EntryDetails,
  type EntryEditor,
  NOTHING_DELETED,
} from './entries/entrySurfaces';
import type { TabName, TabRoutes } from './tabs';

/** What the tabs show, where another page can ask for it. */
export interface ShellView {
  readonly tab: TabName;
  /** The tab that led to the wallet's activity. Going back from there leads to it again. */
  readonly openedFrom: TabName | undefined;
  /** Of the wallet's activity. */
  readonly categoryFilter: CategoryActivityFilter | undefined;
  /** In the calendar. Absent for today, also after midnight. */
  readonly selectedDate: DateKey | undefined;
  /** What lies over the tabs: also what repeats, the list of what waits to be confirmed, or two periods compared. */
  readonly over: 'balance' | 'schedules' | 'attention' | 'comparison' | undefined;
  /** The tab has scrolled, and what floats over it with it: the window is too low for both. */
  readonly scrolledAway: boolean;
  /** The settings show the page of the cloud. */
  readonly cloud: boolean;
  /** What the comparison begins with. Absent for the running month. */
  readonly comparedMonth: MonthKey | undefined;
}

/**
 * What the pages of an open vault have in common. It stands outside React, so that a second press in the same moment
 * sees the first, and goes with the shell.
 */
export interface Shell {
  readonly root: Root;
  readonly editor: Store<EntryEditor>;
  readonly details: Store<EntryDetails>;
  readonly undo: Store<DeletionUndo>;
  readonly view: Store<ShellView>;
  /** Pointed at by the introduction of the calendar. */
  readonly addButton: { current: HostInstance | null };
  /** Lent by the tabs as soon as one of them is shown. */
  goTo: (tab: TabName, place?: TabRoutes['Settings']) => void;
  /** Where somebody wanted to go before that: phones tell late that a tab is shown. */
  asked?: Parameters<Shell['goTo']> | undefined;
}

export function createShell(root: Root): Shell {
  const shell: Shell = {
    root,
    editor: createStore<EntryEditor>(CLOSED_EDITOR),
    details: createStore<EntryDetails>(CLOSED_DETAILS),
    undo: createStore<DeletionUndo>(NOTHING_DELETED),
    view: createStore<ShellView>({
      tab: 'Wallet',
      openedFrom: undefined,
      categoryFilter: undefined,
      selectedDate: undefined,
      over: undefined,
      scrolledAway: false,
      cloud: false,
      comparedMonth: undefined,
    }),
    addButton: { current: null },
    goTo: (...place) => {
      shell.asked = place;
    },
  };
  return shell;
}
