import type { FontFile } from './fonts';

export type { FontFile };

export function fontLoaded(family: string): boolean {
  return [...document.fonts].some((font) => font.family === family && font.status === 'loaded');
}

export async function loadFont(family: string, file: FontFile): Promise<void> {
  const font = new FontFace(family, `url(${file})`);
  document.fonts.add(await font.load());
}
