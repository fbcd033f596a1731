import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { type SpendingPeriod, spendingTimeline } from '../../../ledger/spending/timeline';
import { testEntry } from '../../../ledger/testing/records';
import type { DateKey, Transaction } from '../../../ledger/types';
import { configureFormatting } from '../../../localization/formattingStore';
import { preloadCatalog } from '../../../localization/loadCatalog';
import { rulerBars } from './rulerBars';
import {
  changeSince,
  percentText,
  type ShownSpending,
  spendingDates,
  spendingPace,
  tickDescription,
} from './spendingWords';

beforeAll(() => configureFormatting('en-IE', 'EUR'));

const TODAY = '2025-03-15';
let count = 0;
const spent = (date: DateKey, amount: number, fields: Partial<Transaction> = {}) =>
  testEntry({ id: `entry-${++count}`, date, amount, ...fields });
const refunded = { action: 'refunded', type: 'income', categoryType: 'expense' } as const;
const shown = (period: SpendingPeriod, entries: readonly Transaction[]): ShownSpending => ({
  period,
  today: TODAY,
  timeline: spendingTimeline(entries, period, TODAY),
});

const lastMonth = [spent('2025-02-10', 5000), spent('2025-02-20', 5000)];

test.each([
  ['2025-03', [], 'Nothing spent in March yet'],
  ['2024-12', [], 'Nothing spent in December 2024'],
  ['all', [], 'Nothing spent yet'],
  ['2025-03', lastMonth, '€50.00 less than February by this day'],
  ['2025-03', [...lastMonth, spent(TODAY, 5000)], 'Same as February by this day'],
  ['2025-02', [spent('2025-01-31', 100), ...lastMonth], '€99.00 more than January'],
  ['2025-03', [spent(TODAY, 5000)], undefined],
  ['all', [spent(TODAY, 5000)], 'All in March so far'],
  ['all', [spent('2024-11-01', 5000), spent(TODAY, 1)], 'About €10.00 a month since November 2024'],
] as const)('the pace of %s', (period, entries, text) => {
  expect(spendingPace(shown(period, entries))?.text).toBe(text);
});

test('a tick tells its day, what was spent by then, and the same day of the month before', () => {
  const march = shown('2025-03', [...lastMonth, spent('2025-03-02', 1000), spent('2025-03-10', 250)]);
  expect(spendingDates(march)).toBe('1 Mar – 15 Mar');
  expect(tickDescription(9, march)).toBe('10 Mar, €12.50 so far, Feb had €50.00');
  expect(tickDescription(30, march)).toBe('31 Mar, €12.50 so far');
  expect(tickDescription(1, shown('all', [spent('2024-11-01', 5000), spent('2024-12-05', 700)]))).toBe(
    'December 2024: €7.00',
  );
});

test.each([
  [200, 300, '+50%', 'expense'],
  [300, 200, '−33%', 'income'],
  [1000, 1001, 'same', 'muted'],
  [0, 5, 'new', 'muted'],
])('from %i to %i', (before, amount, text, tone) => {
  expect(changeSince(before, amount)).toEqual({ text, tone });
});

test.each([
  ['arab', '\u061c−٣٣٪\u061c', '\u061c٢٪\u061c'],
  ['latn', '\u2066−33٪\u2069', '\u20662٪\u2069'],
] as const)(
  'in Arabic with %s digits, a percentage has its sign where amounts have it, and a row its own comma',
  async (digits, less, plain) => {
    await preloadCatalog('ar');
    configureFormatting('ar-LB', 'EUR', 'ar', digits);
    onTestFinished(() => configureFormatting('en-IE', 'EUR'));
    expect([changeSince(300, 200).text, percentText(2)]).toEqual([less, plain]);
    expect(tickDescription(9, shown('2025-03', lastMonth)).split('، ')).toHaveLength(3);
  },
);

test('the parts of a bar fill it, also on a day with refunds', () => {
  const categories = ['A', 'B', 'C', 'D', 'E'].map((category) => spent('2025-03-01', 1000, { category }));
  const entries = [...categories, spent('2025-03-01', 4900, { category: 'F', ...refunded }), spent(TODAY, 10_000)];
  const [bar] = rulerBars(shown('2025-03', entries));
  expect(bar?.parts.map(({ category }) => category)).toEqual(['A', 'B', 'C', undefined]);
  const filled = bar?.parts.reduce((sum, { height }) => sum + height, bar.parts.length - 1);
  expect(filled).toBeCloseTo(bar?.height ?? 0);
  expect(bar?.height).toBeCloseTo(17.2);
});
