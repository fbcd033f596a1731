import { type ColorValue, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { materialGlyphs, outlineGlyphs } from './glyphs';
import { MATERIAL_FAMILY, OUTLINE_FAMILY, useIconFont } from './iconFont';
import { type IconName, type IconSymbol, iconSymbols } from './iconSymbols';

type IconProps = {
  readonly name?: IconName;
  /** Wins over `name`. */
  readonly symbol?: IconSymbol;
  readonly size?: number;
  readonly color?: ColorValue;
  readonly style?: StyleProp<TextStyle>;
  readonly testID?: string;
};

/** A glyph in a square box, unseen by screen readers: the control around it carries the label. */
export function Icon({ name, symbol, size = 24, color = '#000', style, testID }: IconProps) {
  const fontReady = useIconFont();
  const box = { width: size, height: size };
  const glyph = iconGlyph(name, symbol);
  if (!fontReady || !glyph) return <View style={[box, style]} testID={testID} />;
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      testID={testID}
      style={[glyphStyle, box, { fontFamily: glyph.family, fontSize: size, lineHeight: size, color }, style]}
    >
      {String.fromCodePoint(glyph.codePoint)}
    </Text>
  );
}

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

const glyphStyle = {
  fontWeight: 'normal',
  fontStyle: 'normal',
  textAlign: 'center',
  includeFontPadding: false,
} as const;
