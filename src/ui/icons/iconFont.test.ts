import { expect, test, vi } from 'vitest';
import { loadFont } from '../../platform/fonts';
import { loadIconFont, MATERIAL_FAMILY, OUTLINE_FAMILY } from './iconFont';
import { iconGlyph } from './iconGlyph';

vi.mock('../../platform/fonts', () => ({ fontLoaded: () => false, loadFont: vi.fn() }));

test('icons share one load, and a failed one is tried again', async () => {
  const load = vi.mocked(loadFont).mockRejectedValueOnce(new Error('no connection')).mockResolvedValue();
  await Promise.all([loadIconFont(), loadIconFont()]);
  expect(load).toHaveBeenCalledTimes(2); // one for each of the two fonts
  await loadIconFont();
  expect(load).toHaveBeenCalledTimes(4);
  await loadIconFont();
  expect(load).toHaveBeenCalledTimes(4);
});

test('a symbol wins over a name, and names without a Material symbol come from the other font', () => {
  expect(iconGlyph('chevron-forward')).toEqual({ family: MATERIAL_FAMILY, codePoint: 0xe5cc });
  expect(iconGlyph('add', { material: 'calendar_month' })).toEqual({ family: MATERIAL_FAMILY, codePoint: 0xebcc });
  expect(iconGlyph('ellipse')).toMatchObject({ family: OUTLINE_FAMILY });
  expect(iconGlyph(undefined, { ios: 'faceid' })).toBeUndefined();
});
