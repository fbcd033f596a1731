/** Category colours are kept apart from each other, so that a wallet's categories can be told at a glance. */
import { text } from '../../localization/translate';
import { ownValue } from '../../platform/ownValue';
import type { ByEntryType, CategoryColors, EntryType, Wallet } from '../types';

/** The base palette. */
export const categoryColors: readonly string[] = [
  '#5EAD37',
  '#2878D0',
  '#F28C28',
  '#7C5CD6',
  '#D94D59',
  '#159A8C',
  '#C05BCB',
  '#5262B8',
  '#B07A22',
  '#4C7A6A',
  '#D65A9A',
  '#607D8B',
];

export const DEFAULT_CATEGORY_COLORS: CategoryColors = {
  income: { Salary: '#5EAD37', Stocks: '#5262B8' },
  expense: {
    Groceries: '#C05BCB',
    'Online shopping': '#2878D0',
    'Eating out': '#F28C28',
    Bills: '#7C5CD6',
    Subscriptions: '#D94D59',
    Fees: '#159A8C',
  },
};

/** For wallets that have used the palette up: hues a golden angle apart. */
const generatedColors: readonly string[] = Array.from({ length: 48 }, (_, index) =>
  hslToHex((index * 137.508) % 360, index % 2 === 1 ? 72 : 62, index % 3 === 0 ? 54 : 44),
);
export const candidateColors: readonly string[] = [...categoryColors, ...generatedColors];

/** Two colours nearer than this, in RGB space, look alike. */
export const DISTINCT_DISTANCE = 48;

const TOO_CLOSE = text('Choose a color that is easier to tell apart.');

/** "#" and six capital digits, from the forms with 3, 6 or 8 digits. Opacity is dropped. */
export function normalizeHexColor(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  const digits = /^#?(?:([\da-f]{3})|([\da-f]{6})(?:[\da-f]{2})?)$/i.exec(value.trim());
  if (!digits) return undefined;
  const [, short, long] = digits;
  return `#${short ? short.replace(/./g, '$&$&') : long}`.toUpperCase();
}

export function colorComponents(color: string): [red: number, green: number, blue: number] | undefined {
  const normalized = normalizeHexColor(color);
  if (!normalized) return undefined;
  const value = Number.parseInt(normalized.slice(1), 16);
  return [value >> 16, (value >> 8) & 0xff, value & 0xff];
}

export function hslToHex(hue: number, saturation: number, lightness: number): string {
  const l = lightness / 100;
  const chroma = (1 - Math.abs(2 * l - 1)) * (saturation / 100);
  const sector = hue / 60;
  const second = chroma * (1 - Math.abs((sector % 2) - 1));
  const channels = [
    [chroma, second, 0],
    [second, chroma, 0],
    [0, chroma, second],
    [0, second, chroma],
    [second, 0, chroma],
    [chroma, 0, second],
  ][Math.min(5, Math.max(0, Math.floor(sector)))] as number[];
  return `#${channels.map((value) => hexByte((value + l - chroma / 2) * 255)).join('')}`;
}

export function colorWithAlpha(color: string, alpha: number): string {
  const normalized = normalizeHexColor(color);
  return normalized ? normalized + hexByte(Math.min(1, Math.max(0, alpha)) * 255) : color;
}

/** A name has one colour, whichever list it stands in: `_type` tells callers' intent only. */
export function getCategoryColor(wallet: Pick<Wallet, 'categoryColors'>, _type: EntryType, name: string): string {
  return (
    storedColor(wallet.categoryColors, name) ??
    storedColor(DEFAULT_CATEGORY_COLORS, name) ??
    (categoryColors[nameHash(name) % categoryColors.length] as string)
  );
}

/** 0 when one of them is no colour, so that it never counts as distinct. */
export function colorDistance(first: string, second: string): number {
  const a = colorComponents(first);
  const b = colorComponents(second);
  if (!a || !b) return 0;
  // Not Math.hypot, which rounds equal distances differently and so decides ties by chance.
  return Math.sqrt((a[0] - b[0]) ** 2 + (a[1] - b[1]) ** 2 + (a[2] - b[2]) ** 2);
}

export function isColorDistinctFrom(color: string, others: readonly string[]): boolean {
  return (
    normalizeHexColor(color) !== undefined && others.every((other) => colorDistance(color, other) >= DISTINCT_DISTANCE)
  );
}

/** The candidate farthest from its nearest neighbour; the earlier one on a tie. */
export function mostDistinctColor(candidates: readonly string[], others: readonly string[]): string {
  let best = candidates[0] ?? (generatedColors[0] as string);
  if (others.length === 0) return best;
  let bestDistance = 0;
  for (const candidate of candidates) {
    const nearest = Math.min(...others.map((other) => colorDistance(candidate, other)));
    if (nearest > bestDistance) [best, bestDistance] = [candidate, nearest];
  }
  return best;
}

/** A colour to propose for a new category, or for recolouring the one named. */
export function getDistinctCategoryColor(wallet: Wallet, _type: EntryType, name?: string): string {
  const others = otherColors(wallet, name);
  const free = categoryColors.filter((color) => isColorDistinctFrom(color, others));
  return mostDistinctColor(free.length > 0 ? free : candidateColors, others);
}

export function getDistinctPaletteColor(others: readonly string[]): string {
  return mostDistinctColor(candidateColors, others);
}

export function getAvailableNewCategoryColors(wallet: Wallet): string[] {
  const others = otherColors(wallet);
  return categoryColors.filter((color) => isColorDistinctFrom(color, others));
}

export function newCategoryColorIssue(wallet: Wallet, color: string): string | undefined {
  return colorIssue(color, otherColors(wallet));
}

export function categoryColorIssue(wallet: Wallet, _type: EntryType, color: string, name: string): string | undefined {
  return colorIssue(color, otherColors(wallet, name));
}

/** Colours the name wherever it is listed. */
export function withCategoryColor(wallet: Wallet, _type: EntryType, name: string, color: string): Wallet {
  const normalized = normalizeHexColor(color);
  if (!normalized) return wallet;
  const colored = (type: EntryType) => {
    const colors = wallet.categoryColors[type];
    return wallet.categories[type].includes(name) ? withEntry(colors, name, normalized) : colors;
  };
  return { ...wallet, categoryColors: { income: colored('income'), expense: colored('expense') } };
}

/** Every listed category with its colour, expenses first. */
export function categoryColorEntries(wallet: Wallet): { color: string; name: string; type: EntryType }[] {
  return (['expense', 'income'] as const).flatMap((type) =>
    wallet.categories[type].map((name) => ({ color: getCategoryColor(wallet, type, name), name, type })),
  );
}

/** The map with the name's colour set, in its place or at the end. Object spread would trip over "__proto__". */
export function withEntry(
  colors: Readonly<Record<string, string>>,
  name: string,
  color: string,
): Readonly<Record<string, string>> {
  return Object.fromEntries(new Map(Object.entries(colors)).set(name, color));
}

function storedColor(colors: ByEntryType<Readonly<Record<string, string>>>, name: string): string | undefined {
  return normalizeHexColor(ownValue(colors.expense, name) ?? ownValue(colors.income, name));
}

function otherColors(wallet: Wallet, exceptName?: string): string[] {
  return categoryColorEntries(wallet).flatMap(({ color, name }) => (name === exceptName ? [] : [color]));
}

function colorIssue(color: string, others: readonly string[]): string | undefined {
  const normalized = normalizeHexColor(color);
  if (!normalized) return text('Enter a color code such as #2878D0.');
  return isColorDistinctFrom(normalized, others) ? undefined : TOO_CLOSE;
}

function nameHash(name: string): number {
  let hash = 0;
  for (const character of name.toLowerCase()) hash = (Math.imul(hash, 31) + character.charCodeAt(0)) >>> 0;
  return hash;
}

function hexByte(value: number): string {
  return Math.round(value).toString(16).padStart(2, '0').toUpperCase();
}
