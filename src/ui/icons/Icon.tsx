import { type ColorValue, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useIconFont } from './iconFont';
import { iconGlyph } from './iconGlyph';
import type { IconName, IconSymbol } from './iconSymbols';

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

const glyphStyle = {
  fontWeight: 'normal',
  fontStyle: 'normal',
  textAlign: 'center',
  includeFontPadding: false,
} as const;
