import type { ColorValue } from 'react-native';
import type { Palette } from './palette';
import { colors } from './platformColors';

export type Outline = { readonly borderWidth: number; readonly borderColor: ColorValue };

export function cardOutline(palette: { readonly cardBorder: ColorValue } | Palette = colors): Outline {
  return { borderWidth: 1, borderColor: palette.cardBorder };
}

/** The fixed outline of cards that know no palette. It draws a line, not a shadow. */
export const cardShadow: Outline = cardOutline();
