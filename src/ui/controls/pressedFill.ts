import type { PressableStateCallbackType } from 'react-native';
import type { Palette } from '../theme/palette';

/** How a row answers a finger, and in a browser the pointer over it. */
export function pressedFill(state: PressableStateCallbackType, colors: Palette) {
  const { pressed, hovered = false }: PressableStateCallbackType & { readonly hovered?: boolean } = state;
  return (pressed || hovered) && { backgroundColor: colors.surfaceMuted };
}
