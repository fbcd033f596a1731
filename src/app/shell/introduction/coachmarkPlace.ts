import type { ViewStyle } from 'react-native';
import type { Box } from '../../../ui/menus/menuPlacement';

interface CoachmarkPlace {
  readonly bubble: ViewStyle;
  /** Within the bubble. */
  readonly arrow: ViewStyle;
}

const WIDTH = 280;
const MARGIN = 16;
/** Half of the arrow, which stands out of the bubble by as much. */
export const ARROW = 6;

/** Where a bubble stands in its layer that points at something: beside it, or above it. */
export function coachmarkPlace(
  button: Box,
  layer: Box,
  { beside, rtl }: { readonly beside: boolean; readonly rtl: boolean },
): CoachmarkPlace {
  const target = { ...button, x: button.x - layer.x, y: button.y - layer.y };
  const width = Math.min(WIDTH, layer.width - 2 * MARGIN);
  const middle = { x: target.x + target.width / 2, y: target.y + target.height / 2 };
  if (beside) {
    const gap = 14;
    const atRight = middle.x > layer.width / 2;
    const top = Math.max(MARGIN, middle.y - 30);
    return {
      bubble: { width, top, left: atRight ? target.x - width - gap : target.x + target.width + gap },
      arrow: { top: Math.max(8, middle.y - top - ARROW), [atRight ? 'right' : 'left']: -ARROW },
    };
  }
  const aligned = rtl ? target.x : target.x + target.width - width;
  const left = Math.max(MARGIN, Math.min(aligned, layer.width - width - MARGIN));
  return {
    bubble: { width, left, bottom: layer.height - target.y + 12 },
    arrow: { left: middle.x - left - ARROW, bottom: -ARROW },
  };
}
