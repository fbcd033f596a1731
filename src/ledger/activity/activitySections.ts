import { sumMoney } from '../../localization/money';
import { monthOf } from '../dates';
import type { DateKey, Minor, Transaction } from '../types';
import type { ActivityOrder } from './activity';
import type { ActivityQuery, ActivityRow } from './activityTypes';
import type { KeptDay } from './dayFilter';

/** A heading with the entries below it. The row that folds planned days away has none of its own. */
export interface ActivitySection {
  readonly row: number;
  readonly heading: Exclude<ActivityRow, { readonly kind: 'entry' }>;
  readonly entries: readonly Transaction[];
}

type Group = Omit<ActivitySection, 'row'>;

/** Puts what was kept of each day, latest day first, under its headings in the order asked for. */
export async function activitySections(
  days: readonly KeptDay[],
  { order, days: byDay }: Pick<ActivityQuery, 'order' | 'days'>,
  pause: () => Promise<void>,
): Promise<readonly ActivitySection[]> {
  if (order === 'amount-high' || order === 'amount-low') return placed(await amountGroups(days, order, pause));
  const ordered = order === 'oldest' ? [...days].reverse() : days;
  return placed(byDay ? dayGroups(ordered, order) : monthGroups(ordered));
}

function placed(groups: readonly Group[]): readonly ActivitySection[] {
  let row = 0;
  return groups.map((group) => {
    const section = { ...group, row };
    row += 1 + group.entries.length;
    return section;
  });
}

async function amountGroups(
  days: readonly KeptDay[],
  order: ActivityOrder,
  pause: () => Promise<void>,
): Promise<readonly Group[]> {
  const entries = days.flatMap((day) => day.entries);
  if (entries.length === 0) return [];
  const byAmount = new Map<Minor, Transaction[]>();
  for (const [index, entry] of entries.entries()) {
    if (index % 4096 === 0) await pause();
    const equals = byAmount.get(entry.amount);
    if (equals) equals.push(entry);
    else byAmount.set(entry.amount, [entry]);
  }
  // Numbers sort many times faster than records, and equal amounts stay in the order of their days.
  const amounts = Float64Array.from(byAmount.keys()).sort();
  if (order === 'amount-high') amounts.reverse();
  await pause();
  const sorted = Array.from(amounts).flatMap((amount) => byAmount.get(amount) as Transaction[]);
  return [{ heading: { kind: 'heading', key: 'group-amount', net: 0 }, entries: sorted }];
}

function dayGroups(days: readonly KeptDay[], order: ActivityOrder): readonly Group[] {
  const past: Group[] = [];
  const planned: Group[] = [];
  for (const day of days) {
    if (day.entries.length > 0) past.push(dayGroup(day.date, day.entries, day.net));
    if (day.planned) planned.push(dayGroup(day.date, day.planned.entries, day.planned.net, { upcoming: true }));
  }
  if (planned.length === 0) return past;
  const count = planned.reduce((sum, { entries }) => sum + entries.length, 0);
  const net = sumMoney(planned.map(({ heading }) => heading.net));
  const plans: Group[] = [{ heading: { kind: 'upcoming', key: 'upcoming', count, net }, entries: [] }, ...planned];
  return order === 'oldest' ? [...past, ...plans] : [...plans, ...past];
}

function dayGroup(
  day: DateKey,
  entries: readonly Transaction[],
  net: Minor,
  plan?: { readonly upcoming: true },
): Group {
  const key = `group-${plan ? 'u' : ''}${day}`;
  return { heading: { kind: 'heading', key, day, month: monthOf(day), ...plan, net }, entries };
}

function monthGroups(days: readonly KeptDay[]): readonly Group[] {
  const months = new Map<string, KeptDay[]>();
  for (const day of days) {
    const month = months.get(monthOf(day.date));
    if (month) month.push(day);
    else months.set(monthOf(day.date), [day]);
  }
  return [...months].map(([month, members]) => ({
    heading: { kind: 'heading', key: `group-${month}`, month, net: sumMoney(members.map(({ net }) => net)) },
    entries: members.flatMap(({ entries }) => entries),
  }));
}
