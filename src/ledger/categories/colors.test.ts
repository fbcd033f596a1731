import { expect, test } from 'vitest';
import { testWallet } from '../testing/records';
import {
  candidateColors,
  categoryColorIssue,
  colorDistance,
  colorWithAlpha,
  getAvailableNewCategoryColors,
  getCategoryColor,
  getDistinctCategoryColor,
  isColorDistinctFrom,
  mostDistinctColor,
  newCategoryColorIssue,
  normalizeHexColor,
  withCategoryColor,
} from './colors';

const wallet = testWallet();

test.each([
  [' #abc ', '#AABBCC'],
  ['2878d0', '#2878D0'],
  ['#2878D0FF', '#2878D0'],
  ['#abcd', undefined],
  ['#12345g', undefined],
  [0x2878d0, undefined],
])('the colour %j is %s', (typed, color) => {
  expect(normalizeHexColor(typed)).toBe(color);
});

test('sixty colours are offered, all different', () => {
  expect(new Set(candidateColors).size).toBe(60);
  expect([12, 13, 14, 59].map((index) => candidateColors[index])).toEqual(['#D24141', '#1FC14F', '#7C2BB6', '#C11F4E']);
});

test('opacity is written behind the colour', () => {
  expect([0.1, 0.5, 2].map((alpha) => colorWithAlpha('#2878d0', alpha))).toEqual([
    '#2878D01A',
    '#2878D080',
    '#2878D0FF',
  ]);
  expect(colorWithAlpha('red', 0.5)).toBe('red');
});

test.each([
  ['Groceries', {}, {}, '#C05BCB'],
  ['Groceries', { Groceries: '#000' }, {}, '#000000'],
  ['Groceries', {}, { Groceries: '#FFF' }, '#FFFFFF'],
  ['Groceries', { Groceries: '#ZZZ' }, { Groceries: '#FFF' }, '#C05BCB'],
  ['Transfer', {}, {}, '#7C5CD6'],
  ['ABC', {}, {}, '#C05BCB'],
  ['constructor', {}, {}, '#C05BCB'],
])('%s with the colours %j and %j is %s', (name, expense, income, color) => {
  expect(getCategoryColor({ categoryColors: { income, expense } }, 'income', name)).toBe(color);
});

test('a new wallet has four palette colours left and proposes the farthest', () => {
  expect(getAvailableNewCategoryColors(wallet)).toEqual(['#B07A22', '#4C7A6A', '#D65A9A', '#607D8B']);
  expect(getDistinctCategoryColor(wallet, 'expense')).toBe('#4C7A6A');
});

test('colours at least 48 apart can be told apart', () => {
  expect(colorDistance('#000000', '#000030')).toBe(48);
  expect(isColorDistinctFrom('#000000', ['#000030'])).toBe(true);
  expect(isColorDistinctFrom('#000000', ['#00002F'])).toBe(false);
  expect(isColorDistinctFrom('#000000', ['none'])).toBe(false);
  expect(mostDistinctColor(['#000001', '#000002'], ['none'])).toBe('#000001');
  expect(mostDistinctColor(['#000621', '#000F1E'], ['#000000'])).toBe('#000621'); // equally far
});

test('a category may keep its own colour, a new one may not come near it', () => {
  const near = '#C05BCC';
  expect(newCategoryColorIssue(wallet, near)).toBe('Choose a color that is easier to tell apart.');
  expect(newCategoryColorIssue(wallet, 'none')).toBe('Enter a color code such as #2878D0.');
  expect(categoryColorIssue(wallet, 'expense', near, 'Groceries')).toBeUndefined();
});

test('a colour is set wherever the name is listed', () => {
  const colored = withCategoryColor(wallet, 'income', 'Bills', '#123');
  expect(colored.categoryColors.expense.Bills).toBe('#112233');
  expect(colored.categoryColors.income).toBe(wallet.categoryColors.income);
  expect(withCategoryColor(wallet, 'income', 'Bills', 'none')).toBe(wallet);
  const odd = { ...wallet, categories: { income: ['__proto__'], expense: [] } };
  const text = JSON.stringify(withCategoryColor(odd, 'income', '__proto__', '#123456').categoryColors.income);
  expect(text).toContain('"__proto__":"#123456"');
});
