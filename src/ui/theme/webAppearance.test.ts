import { expect, test } from 'vitest';
import { palettes, paletteTokens } from './palette';
import { webPaletteCss } from './webAppearance';

const css = webPaletteCss();

test('the browser knows every colour, phones all but the shadow', () => {
  const names = [...(css.match(/:root\{[^}]*\}/)?.[0] ?? '').matchAll(/--quonda-(\w+):/g)].map(([, name]) => name);
  expect(names).toEqual(Object.keys(paletteTokens));
  expect(Object.keys(palettes.dark)).toEqual(names.filter((name) => name !== 'shadow'));
});

test('high contrast changes the accent and keeps what has no value of its own', () => {
  const contrast = css.slice(css.indexOf('(prefers-contrast: more)'));
  expect(contrast).toContain('--quonda-brand:#0F4D2A;');
  expect(contrast).toContain('--quonda-surface:#FFFFFF;');
});

test('of equally specific rules the last wins: the choice, then the system, then the contrast', () => {
  const order = ['[data-quonda-appearance="dark"]', '(prefers-color-scheme: dark){', '(prefers-contrast: more){'];
  const places = order.map((rule) => css.indexOf(rule));
  expect(places).toEqual([...places].sort((a, b) => a - b));
  expect(places).not.toContain(-1);
});
