import { expect, test } from 'vitest';
import { revealOffset } from './revealOffset';

const scroller = { scrollerTop: 100, scrollerHeight: 400, offset: 50 };

test.each([
  // The field's lower margin ends 30 below the visible part, its upper one starts 200 below the top.
  ['the end, when it is near', { fieldTop: 312, fieldHeight: 206, contentHeight: 550 }, 'end'],
  ['no further than needed', { fieldTop: 312, fieldHeight: 206, contentHeight: 700 }, 80],
  ['up to a field above', { fieldTop: 72, fieldHeight: 40, contentHeight: 700 }, 10],
  ['never above the start', { fieldTop: 12, fieldHeight: 40, contentHeight: 700 }, 0],
  ['nowhere for a field in view', { fieldTop: 200, fieldHeight: 40, contentHeight: 700 }, undefined],
])('scrolls to %s', (_case, field, expected) => {
  expect(revealOffset({ ...scroller, ...field })).toBe(expected);
});
