import type { PressableStateCallbackType } from 'react-native';
import type { Palette } from '../theme/palette';

/** Only a browser knows of a pointer over a control. */
export type PressableState = PressableStateCallbackType & { readonly hovered?: boolean };

/** How a row answers a finger and the pointer. */
export function pressedFill({ pressed, hovered }: PressableState, colors: Palette) {
  if (pressed) return { backgroundColor: colors.surfaceMuted };
  // Paler than while it is pressed: muted letters are read under a resting pointer.
  return hovered === true && { backgroundColor: `${colors.surfaceContainerHigh}70` };
}

/** A card cuts off what reaches over its edge. In the browser only styles of the element itself come before the theme's. */
export const OUTLINE_INSIDE = { outlineOffset: -3 };
