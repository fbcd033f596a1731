import { sumMoney } from '../../localization/money';
import { dateKey } from '../dates';
import { pausesWhileWanted } from '../pausesWhileWanted';
import type { Transaction } from '../types';
import { type ActivitySection, activitySections } from './activitySections';
import type { ActivityQuery, ActivityResult, ActivityRow, ActivityRows } from './activityTypes';
import { keptDays } from './keptDays';

/** Every entry by day, latest first. */
export const ALL_ACTIVITY: ActivityQuery = {
  query: '',
  type: 'all',
  scope: 'all',
  status: 'all',
  notes: 'all',
  order: 'newest',
  days: true,
};

/**
 * Filters, sorts and groups entries. After a change of the list, only the days that changed are looked at again. Long
 * work pauses for input and drawing, and ends when the signal says that nobody waits for it any more.
 */
export async function queryActivity(
  entries: readonly Transaction[],
  options: ActivityQuery,
  signal?: AbortSignal,
): Promise<ActivityResult> {
  const pause = pausesWhileWanted(signal, 'Activity query cancelled.');
  await pause();
  const days = await keptDays(entries, { ...options, today: options.today ?? dateKey(new Date()) }, pause);
  const sections = await activitySections(days, options, pause);
  await pause();
  const count = sections.reduce((sum, section) => sum + section.entries.length, 0);
  return {
    count,
    income: sumMoney(days.map(({ earned }) => earned)),
    expense: sumMoney(days.map(({ spent }) => spent)),
    rowCount: count + sections.length,
    getRow: (index) => rowAt(sections, index),
    ...foldOf(sections),
  };
}

/** The same rows without the planned days, unless they are expanded. */
export function foldActivity(result: ActivityResult, expanded: boolean): ActivityRows {
  const { fold } = result;
  if (expanded || !fold) return result;
  return {
    rowCount: result.rowCount - fold.rows,
    getRow: (index) => result.getRow(index > fold.row ? index + fold.rows : index),
  };
}

function foldOf(sections: readonly ActivitySection[]): Pick<ActivityResult, 'fold'> {
  const upcoming = sections.find(({ heading }) => heading.kind === 'upcoming');
  if (upcoming?.heading.kind !== 'upcoming') return {};
  const headings = sections.filter(({ heading }) => heading.kind === 'heading' && heading.upcoming).length;
  return { fold: { row: upcoming.row, rows: headings + upcoming.heading.count } };
}

function rowAt(sections: readonly ActivitySection[], index: number): ActivityRow {
  const section = Number.isInteger(index) ? sectionAt(sections, index) : undefined;
  if (!section || index > section.row + section.entries.length) {
    throw new Error('Activity row is outside the result.');
  }
  if (index === section.row) return section.heading;
  const position = index - section.row - 1;
  const entry = section.entries[position] as Transaction;
  return { kind: 'entry', key: entry.id, entry, first: position === 0, last: position === section.entries.length - 1 };
}

/** The last section that starts at the row or before it. */
function sectionAt(sections: readonly ActivitySection[], row: number): ActivitySection | undefined {
  let low = 0;
  let high = sections.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if ((sections[middle] as ActivitySection).row <= row) low = middle + 1;
    else high = middle;
  }
  return sections[low - 1];
}
