/*
 * Checks and loads fonts through the page's own `document.fonts`.
 */
import type { Fonts } from './fontsContract';

export const fontLoaded: Fonts['fontLoaded'] = (family) =>
  [...document.fonts].some((font) => font.family === family && font.status === 'loaded');

export const loadFont: Fonts['loadFont'] = async (family, file) => {
  const font = new FontFace(family, `url(${file})`);
  // Added only once loaded, so a file that fails rejects and leaves `document.fonts` unchanged.
  document.fonts.add(await font.load());
};
