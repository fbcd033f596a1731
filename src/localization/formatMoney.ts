import { LEFT_TO_RIGHT, mixesDirections } from './digitsInPlace';
import { numberFormatter } from './formatters';
import { currencyDigits } from './money';

/** How a locale writes amounts of one currency, learned from its own formatter. */
interface MoneyLayout {
  readonly positive: Affixes;
  readonly negative: Affixes;
  /** The digits 0 to 9, or nothing where they are Western. */
  readonly digits?: readonly string[];
  readonly decimal: string;
  readonly group: string;
  /** The length of the last group, and of those before it: "12,34,567" has 3 and 2. */
  readonly groupSizes: readonly [number, number];
  /** From this length on, whole numbers are grouped. */
  readonly groupedFrom: number;
}
type Affixes = readonly [before: string, after: string];

/** As wide as a plus, and no hyphen, at which a line could break. */
export const MINUS = '\u2212';

const layouts = new Map<string, MoneyLayout>();

/**
 * The platform gives the layout, never the digits: an amount of any size shows exactly,
 * with the decimal places that the wallet gives its currency.
 */
export function formatMinorMoney(
  amount: number | bigint,
  currency: string,
  locale: string,
  alwaysSign = false,
  digits?: number,
): string {
  if (typeof amount === 'number' && !Number.isSafeInteger(amount)) throw new Error('Invalid monetary amount.');
  const places = currencyDigits(currency, digits);
  const layout = moneyLayout(locale, currency, places, alwaysSign);
  const [before, after] = amount < 0 ? layout.negative : layout.positive;
  const text = String(amount < 0 ? -amount : amount).padStart(places + 1, '0');
  const whole = grouped(text.slice(0, text.length - places), layout);
  const figure = places === 0 ? whole : whole + layout.decimal + text.slice(-places);
  return before + localDigits(figure, layout.digits) + after;
}

/** How amounts are written in a locale. Some write other numbers otherwise: 1,234.50 € and 1.234,5 km in "en-DE". */
export function amountFigures(locale: string): Pick<MoneyLayout, 'decimal' | 'group' | 'digits'> {
  return moneyLayout(locale, 'EUR', 2, false);
}

function grouped(whole: string, { group, groupedFrom, groupSizes }: MoneyLayout): string {
  if (whole.length < groupedFrom) return whole;
  let [size, next] = groupSizes;
  let rest = whole;
  let text = '';
  while (rest.length > size) {
    text = group + rest.slice(-size) + text;
    rest = rest.slice(0, -size);
    size = next;
  }
  return rest + text;
}

export function localDigits(figure: string, digits?: readonly string[]): string {
  return digits ? figure.replace(/[0-9]/g, (digit) => digits[Number(digit)] as string) : figure;
}

function moneyLayout(locale: string, currency: string, places: number, alwaysSign: boolean): MoneyLayout {
  const key = `${locale}|${currency}|${places}|${alwaysSign}`;
  let layout = layouts.get(key);
  if (!layout) {
    layout = learnLayout(locale, currency, places, alwaysSign);
    layouts.set(key, layout);
  }
  return layout;
}

function learnLayout(locale: string, currency: string, places: number, alwaysSign: boolean): MoneyLayout {
  const formatter = numberFormatter(locale, {
    style: 'currency',
    currency,
    minimumFractionDigits: places,
    maximumFractionDigits: places,
  });
  const digits = [...numberFormatter(locale, { useGrouping: false }).format(9876543210)].reverse();
  const read = (amount: number) => readFigure(formatter.format(amount), digits);

  const sample = read(1234567890);
  const negative = read(-1);
  const decimal = places === 0 ? '' : (sample.separators.pop() ?? '');
  if (places > 0) sample.runs.pop();
  const [last = 3, previous = last] = sample.runs.reverse();
  const group = sample.separators[0] ?? '';
  // Some languages write 1000 without a separator and 10 000 with one.
  const groupsThousands = read(10 ** last).runs.length > (places === 0 ? 1 : 2);
  const inPlace = mixesDirections(locale) ? fromTheLeft : (affixes: Affixes) => affixes;
  return {
    // Not by `signDisplay`: iPhones pass it over, and older Android phones write "+1 250,00+" in place of the euro.
    positive: inPlace(alwaysSign ? signed('+', negative) : [sample.before, sample.after]),
    negative: inPlace(signed(MINUS, negative)),
    ...(digits[0] === '0' ? {} : { digits }),
    decimal,
    group,
    groupSizes: [last, previous],
    groupedFrom: group ? last + (groupsThousands ? 1 : 2) : Number.POSITIVE_INFINITY,
  };
}

/** Languages differ in whether they write a hyphen. */
function signed(sign: string, { before, after }: { readonly before: string; readonly after: string }): Affixes {
  const withSign = (affix: string) => affix.replace(/[-\u2212]/, sign);
  return [withSign(before), withSign(after)];
}

/** Holds the amount together, its sign included, where the platform expects a line that runs from the right. */
function fromTheLeft([before, after]: Affixes): Affixes {
  return [LEFT_TO_RIGHT + before.replace(/\p{Cf}/gu, ''), after + LEFT_TO_RIGHT];
}

/** Takes a formatted amount apart: what stands around the figure, its runs of digits and what separates them. */
function readFigure(text: string, digits: readonly string[]) {
  const digit = `[${digits.join('')}]`;
  const match = new RegExp(`^(.*?)(${digit}(?:.*${digit})?)(.*)$`, 'su').exec(text);
  if (!match) throw new Error('Currency formatting is unavailable on this device.');
  const [, before = '', figure = '', after = ''] = match;
  const run = new RegExp(`${digit}+`, 'gu');
  return {
    before,
    after,
    runs: (figure.match(run) ?? []).map((digits) => [...digits].length),
    separators: figure.split(run).slice(1, -1),
  };
}
