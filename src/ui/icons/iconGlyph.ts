import { materialGlyphs, outlineGlyphs } from './glyphs';
import { MATERIAL_FAMILY, OUTLINE_FAMILY } from './iconFont';
import { type IconName, type IconSymbol, iconSymbols } from './iconSymbols';

type Glyph = { readonly family: string; readonly codePoint: number };

/** The character that draws an icon, and the font that has it. */
export function iconGlyph(name: IconName | undefined, symbol?: IconSymbol): Glyph | undefined {
  const listed: IconSymbol | undefined =
    name && name in iconSymbols ? iconSymbols[name as keyof typeof iconSymbols] : undefined;
  const material = (symbol ?? listed)?.material;
  if (material) return { family: MATERIAL_FAMILY, codePoint: materialGlyphs[material] };
  if (name && name in outlineGlyphs) {
    return { family: OUTLINE_FAMILY, codePoint: outlineGlyphs[name as keyof typeof outlineGlyphs] };
  }
  return undefined;
}
