import type { PressableState } from './pressedFill';

/**
 * How a control that is no row answers a finger and the pointer, and looks while it is disabled. Muted letters, and red
 * ones on white, are as pale as can be read: a control that has any leaves `hovered` out.
 */
export function pressedDim(
  { pressed, hovered }: Pick<PressableState, 'pressed' | 'hovered'>,
  disabled = false,
): { readonly opacity: number } {
  if (disabled) return { opacity: 0.45 };
  if (pressed) return { opacity: 0.65 };
  return { opacity: hovered ? 0.85 : 1 };
}
