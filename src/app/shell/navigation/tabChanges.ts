import { buildCategoryActivityFilter, type CategoryActivityFilter } from '../../../ledger/activity/activity';
import { dateKey } from '../../../ledger/dates';
import type { DateKey } from '../../../ledger/types';
import { noteCalendarAddHint } from '../../commands/preferences';
import { unlockedVault } from '../../root';
import { closeEntryDetails, viewActivity } from '../entries/entryDetails';
import { openEntryEditor } from '../entries/entryEditor';
import type { Shell } from '../shell';
import type { TabName } from '../tabs';

/** A tab has come to the front, or what lay over it has gone. Details belong to the tab that they were opened on. */
export function showTab(shell: Shell, tab: TabName, goTo: Shell['goTo']): void {
  shell.goTo = goTo;
  if (tab !== shell.view.get().tab) {
    closeEntryDetails(shell);
    shell.view.set({ scrolledAway: false });
  }
  shell.view.set({ tab, ...(tab !== 'Wallet' && { openedFrom: undefined }) });
  const { asked } = shell;
  shell.asked = undefined;
  if (asked) goTo(...asked);
}

/** Today stays today after midnight. */
export function chooseDate({ view }: Shell, date: DateKey): void {
  view.set({ selectedDate: date === dateKey(new Date()) ? undefined : date });
}

/** Narrows the wallet's activity to some categories and shows it. */
export function viewCategories(shell: Shell, { selections, period, label }: CategoryActivityFilter): void {
  const wallet = unlockedVault(shell.root)?.wallet;
  if (!wallet) return;
  viewActivity(shell, buildCategoryActivityFilter(wallet, selections, period, label));
}

/** In the calendar a new entry begins on the day that is chosen there. */
export function addEntry(shell: Shell, tab: TabName): void {
  if (tab === 'Calendar') {
    void noteCalendarAddHint(shell.root);
    openEntryEditor(shell, { date: shell.view.get().selectedDate ?? dateKey(new Date()) });
  } else {
    openEntryEditor(shell);
  }
}
