import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { colorComponents, colorWithAlpha } from '../../../ledger/categories/colors';
import { useColorScheme, useThemeColors } from '../../../ui/theme/appearance';

/** The shown budget's colour lies behind the page: even above its top, where a phone can pull it down, then fading. */
export const AMBIENT = { above: 400, fade: 440 } as const;

const STRENGTH = { light: 0x47 / 255, dark: 0x59 / 255 } as const;
/** A header is set anew for each shade. */
const SHADES = 24;

interface Ambient {
  /** Of the page, from `AMBIENT.above` over its top on. */
  readonly gradient: string;
  /** Of the header, which shows what the page's top edge shows. */
  readonly tint: string;
}

interface AmbientPage {
  readonly ambient: Ambient | undefined;
  readonly onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

export function useAmbient(color: string | undefined): AmbientPage {
  const strength = STRENGTH[useColorScheme()];
  const { background } = useThemeColors();
  const [shade, setShade] = useState(1);
  return {
    ambient:
      color === undefined
        ? undefined
        : {
            gradient: gradientOf(color, strength),
            tint: mixed(color, background, strength * shade),
          },
    onScroll: ({ nativeEvent }) => setShade(shadeAt(nativeEvent.contentOffset.y)),
  };
}

function gradientOf(color: string, strength: number): string {
  const [full, none] = [colorWithAlpha(color, strength), colorWithAlpha(color, 0)];
  return `linear-gradient(to bottom, ${full}, ${full} ${AMBIENT.above}px, ${none})`;
}

/** How much of the colour is left at the top edge of a page that has scrolled so far, from 0 to 1. */
function shadeAt(scrolled: number): number {
  return Math.round(SHADES * Math.min(1, Math.max(0, 1 - scrolled / AMBIENT.fade))) / SHADES;
}

/** What is seen through the colour when it lies on another. */
function mixed(color: string, under: string, alpha: number): string {
  const over = colorComponents(color);
  const channels = colorComponents(under)?.map(
    (channel, index) => channel + ((over?.[index] ?? channel) - channel) * alpha,
  );
  return `#${(channels ?? []).map((channel) => Math.round(channel).toString(16).padStart(2, '0')).join('')}`;
}
