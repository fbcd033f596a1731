import { type ScreenGutter, useScreenInset } from '../layout/insets';
import { useThemeColors } from './appearance';
import { cardOutline, type Outline } from './cardOutline';
import type { Palette } from './palette';

/**
 * Makes the hook with which a component gets its style sheet. The factory runs once for each
 * palette and side inset; afterwards every draw gets the very same sheet.
 */
export function createThemedStyles<Sheet>(
  factory: (palette: Palette, outline: Outline, sidePadding: ScreenGutter) => Sheet,
): () => Sheet {
  const sheets = new WeakMap<Palette, Map<string, Sheet>>();

  // biome-ignore lint/correctness/noComponentHookFactories: made once per module, so the hook keeps its identity
  return function useThemedStyles(): Sheet {
    const palette = useThemeColors();
    const { left, right } = useScreenInset();
    let byInset = sheets.get(palette);
    if (!byInset) {
      byInset = new Map();
      sheets.set(palette, byInset);
    }
    const insetKey = `${left}:${right}`;
    let sheet = byInset.get(insetKey);
    if (!sheet) {
      sheet = factory(palette, cardOutline(palette), { paddingLeft: left, paddingRight: right });
      byInset.set(insetKey, sheet);
    }
    return sheet;
  };
}
