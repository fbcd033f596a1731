import { fitsColumns } from '../../../ui/layout/columns';

export const SIDEBAR_WIDTH = 220;
const SIDEBAR_MINIMUM = 1000;
/** Below this width the add button stands above the deck instead of beside it. */
const DECK_MINIMUM = 300;

export interface ShellLayout {
  /** The navigation stands at the side instead of floating over the foot of the page. */
  readonly sidebar: boolean;
  /** What is left for the tabs. */
  readonly contentWidth: number;
}

export function shellLayout(
  width: number,
  insets: { readonly left: number; readonly right: number },
  fontScale: number,
): ShellLayout {
  const sidebar = fitsColumns(width, fontScale, SIDEBAR_MINIMUM, insets.left, insets.right);
  return { sidebar, contentWidth: sidebar ? Math.max(0, width - SIDEBAR_WIDTH) : width };
}

export function isDeckStacked(usableWidth: number, fontScale: number): boolean {
  return !fitsColumns(usableWidth, fontScale, DECK_MINIMUM);
}
