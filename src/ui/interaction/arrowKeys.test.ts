import { afterEach, expect, test } from 'vitest';
import { setLanguage } from '../../localization/presentation';
import { arrowStep, steppedIndex } from './arrowKeys';

afterEach(() => setLanguage('en'));

test.each([
  ['en', 'ArrowRight', 2, 0],
  ['en', 'ArrowLeft', 0, 2],
  ['ar', 'ArrowRight', 0, 2],
  ['ar', 'ArrowLeft', 2, 0],
  ['ar', 'ArrowDown', 1, 2],
  ['en', 'Home', 1, 0],
  ['en', 'End', 1, 2],
])('in "%s", %s leads from option %i to %i', (language, key, current, next) => {
  setLanguage(language);
  expect(steppedIndex(current, arrowStep(key) ?? 0, 3)).toBe(next);
});
