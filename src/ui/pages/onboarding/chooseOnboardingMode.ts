import { type FoldSplit, foldSplit, type Region } from '../../layout/foldSplit';

const PANE_MINIMUM = 280;
const STACK_MINIMUM = { width: 600, height: 500 };

export type OnboardingMode =
  /** Two panes side by side, of fixed widths. */
  | { readonly kind: 'pages'; readonly split: FoldSplit }
  /** Hero above, form below, each half the height of one narrow column. */
  | { readonly kind: 'stack' }
  /** Hero and form share a centred workspace. */
  | { readonly kind: 'columns' }
  | { readonly kind: 'phone' };

export type OnboardingSpace = {
  readonly window: { readonly width: number; readonly height: number };
  /** What the screen insets leave of the window. */
  readonly usable: { readonly width: number; readonly height: number };
  readonly fold: Region | undefined;
  readonly columns: boolean;
};

/** `stack` asks for two halves; `mirror` holds for pages that run right to left. */
export function chooseOnboardingMode(space: OnboardingSpace, stack: boolean, mirror: boolean): OnboardingMode {
  const { window, usable, fold, columns } = space;
  const split = windowSplit(fold, window, mirror);
  if (split) return { kind: 'pages', split };
  if (stack && usable.width >= STACK_MINIMUM.width && usable.height >= STACK_MINIMUM.height) {
    const landscape = window.width > window.height;
    return landscape ? { kind: 'pages', split: { first: Math.round(window.width / 2), gap: 0 } } : { kind: 'stack' };
  }
  return { kind: columns ? 'columns' : 'phone' };
}

/** The two pages beside the device's fold. */
export function windowSplit(fold: Region | undefined, { width, height }: OnboardingSpace['window'], mirror: boolean) {
  return foldSplit(fold, { x: 0, y: 0, width, height }, mirror, PANE_MINIMUM);
}
