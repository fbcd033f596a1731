import { expect, test } from 'vitest';
import { withoutSettingsPage, withSettingsDestination } from './stackState';

const root = { name: 'SettingsRoot' };
const page = (id: string) => ({ name: 'SettingsPage', params: { id } });
const [a, b] = [page('a'), page('b')];

test('a destination opened from the root is shown, one opened under a page is not', () => {
  expect(withSettingsDestination({ routes: [root], index: 0 }, a)).toEqual({ routes: [root, a], index: 1 });
  expect(withSettingsDestination({ routes: [root, a], index: 1 }, b)).toEqual({ routes: [root, b, a], index: 2 });
});

test('switching sections leaves the root and the new section, which is shown', () => {
  const both = withSettingsDestination({ routes: [root, a], index: 1 }, b);
  expect(withoutSettingsPage(both, 'a')).toEqual({ routes: [root, b], index: 1 });
});

test('removing a covered page keeps the focus where it is', () => {
  expect(withoutSettingsPage({ routes: [root, a, b], index: 2 }, 'a')).toEqual({ routes: [root, b], index: 1 });
});
