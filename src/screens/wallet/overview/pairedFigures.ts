import { fitsLine, fittedSize } from '../../../ui/display/fittedSize';
import { layout, space } from '../../../ui/layout/tokens';

interface PairedFigures {
  /** The two stand one above the other. */
  readonly stacked: boolean;
  /** The font size of both. */
  readonly size: number;
}

/** The round badge before each figure. */
export const STAT_BADGE = { size: 34, gap: 10 } as const;
/** How wide the line between the two is. */
export const DIVIDER = 1;
/** Below this width there is no room for two. */
const TWO_FIGURES = 362;
const USUAL_SIZE = 17;

/** How two amounts stay whole in a card as wide as the page. */
export function pairedFigures(amounts: readonly string[], pageWidth: number, fontScale: number): PairedFigures {
  const scale = Math.max(1, fontScale);
  const taken = STAT_BADGE.size + STAT_BADGE.gap + space.xs; // before and after an amount
  const inner = (pageWidth - 2 * (layout.screenInset + layout.cardInset + DIVIDER)) / scale; // the card has an outline
  const half = (inner - DIVIDER) / 2 - space.md - taken;
  const stacked = pageWidth / scale < TWO_FIGURES || !amounts.every((amount) => fitsLine(amount, USUAL_SIZE, half));
  const room = stacked ? inner - taken : half;
  return { stacked, size: Math.min(...amounts.map((amount) => fittedSize(amount, USUAL_SIZE, room))) };
}
