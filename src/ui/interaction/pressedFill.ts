import type { PressableStateCallbackType, ViewStyle } from 'react-native';
import { RING_INSIDE } from '../layout/focusRing';
import type { Palette } from '../theme/palette';

/** Only a browser knows of a pointer over a control. */
export type PressableState = PressableStateCallbackType & { readonly hovered?: boolean };

/** How a row answers a finger and the pointer. */
export function pressedFill({ pressed, hovered }: PressableState, colors: Palette) {
  if (pressed) return { backgroundColor: colors.surfaceMuted };
  // Paler than while it is pressed: muted letters are read under a resting pointer.
  return hovered === true && { backgroundColor: `${colors.surfaceContainerHigh}70` };
}

/** For the rows of a card, which cuts off what reaches over its edges and round corners. Only browsers draw it. */
export const OUTLINE_INSIDE = { outlineWidth: 0, borderRadius: 0, [RING_INSIDE]: '""' } as ViewStyle;
