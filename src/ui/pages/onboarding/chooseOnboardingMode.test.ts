import { expect, test } from 'vitest';
import { chooseOnboardingMode, type OnboardingSpace } from './chooseOnboardingMode';

function space(width: number, height: number, more: Partial<OnboardingSpace> = {}): OnboardingSpace {
  return { window: { width, height }, usable: { width: width - 40, height }, fold: undefined, columns: false, ...more };
}

test.each([
  ['landscape', space(1000, 700), { kind: 'pages', split: { first: 500, gap: 0 } }],
  ['portrait', space(700, 1000), { kind: 'stack' }],
  ['too low for halves', space(1000, 499, { columns: true }), { kind: 'columns' }],
  ['a phone', space(390, 844), { kind: 'phone' }],
])('a page that asks for halves, on %s', (_case, given, mode) => {
  expect(chooseOnboardingMode(given, true, false)).toEqual(mode);
});

test('a fold decides for every page, and its first pane is on the side where reading starts', () => {
  const fold = { x: 400, y: 0, width: 20, height: 700 };
  const open = space(900, 700, { fold });
  expect(chooseOnboardingMode(open, false, false)).toEqual({ kind: 'pages', split: { first: 400, gap: 20 } });
  expect(chooseOnboardingMode(open, false, true)).toEqual({ kind: 'pages', split: { first: 480, gap: 20 } });
  const lyingFold = { x: 0, y: 340, width: 900, height: 20 };
  expect(chooseOnboardingMode(space(900, 700, { fold: lyingFold }), false, false)).toEqual({ kind: 'phone' });
  const narrowPane = { x: 270, y: 0, width: 20, height: 700 };
  expect(chooseOnboardingMode(space(900, 700, { fold: narrowPane }), false, false)).toEqual({ kind: 'phone' });
});
