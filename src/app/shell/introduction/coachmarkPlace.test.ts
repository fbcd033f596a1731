import { expect, test } from 'vitest';
import { coachmarkPlace } from './coachmarkPlace';

const phone = { x: 0, y: 0, width: 390, height: 800 };
const add = { y: 700, width: 54, height: 54 };
const desk = { x: 0, y: 0, width: 1280, height: 800 };
const sidebarAdd = { y: 400, width: 196, height: 48 };

test.each([
  ['the deck', { ...add, x: 316 }, phone, { beside: false, rtl: false }, { left: 90, bottom: 112 }, { left: 247 }],
  ['a mirrored deck', { ...add, x: 20 }, phone, { beside: false, rtl: true }, { left: 20 }, { left: 21 }],
  [
    'a very narrow deck',
    { ...add, x: 126 },
    { ...phone, width: 200 },
    { beside: false, rtl: false },
    { width: 168, left: 16 },
    { left: 131 },
  ],
  ['a sidebar', { ...sidebarAdd, x: 12 }, desk, { beside: true, rtl: false }, { left: 222, top: 394 }, { left: -6 }],
  [
    'a mirrored sidebar',
    { ...sidebarAdd, x: 1072 },
    desk,
    { beside: true, rtl: true },
    { left: 778, top: 394 },
    { right: -6, top: 24 },
  ],
])('points at the button of %s', (_case, target, layer, options, bubble, arrow) => {
  expect(coachmarkPlace(target, layer, options)).toMatchObject({ bubble, arrow });
});
