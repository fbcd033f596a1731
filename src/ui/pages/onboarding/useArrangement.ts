import { useWindowDimensions } from 'react-native';
import { LARGE_TEXT, layout } from '../../layout/tokens';
import type { OnboardingMode } from './chooseOnboardingMode';
import { useOnboardingMode } from './onboardingMode';

export const FORM_WIDTH = 560;
/** From this width on, thumbs do not hold the window, and the actions need not stay at its foot. */
const WIDE = 600;
/** Small phones leave a browser less. Actions that stayed there would cover the fields, or why they cannot be pressed. */
const LOW = 600;

/** Where the parts of a page before the first unlock stand. */
export type Arrangement = {
  /** The styles of the two panes, when the hero has one of its own. */
  readonly panes: ReturnType<typeof paneStyles>;
  readonly stacked: boolean;
  /** Title, form and actions stand together, near the middle of the height. */
  readonly raised: boolean;
  /** The actions scroll with the page. Otherwise they stand still while it scrolls on below them. */
  readonly following: boolean;
  /** The actions keep some distance. Below the fields of a low window they stand closer, so that their edge is seen. */
  readonly apart: boolean;
  /** The hero gives way to the form. */
  readonly bare: boolean;
  /** Stacked and paged forms are narrower than others. */
  readonly narrow: boolean;
};

type PageParts = {
  readonly hasHero: boolean;
  readonly hasForm: boolean;
  readonly stack: boolean;
  readonly mirror: boolean;
  readonly hasHeader: boolean;
  readonly actionsLast: boolean;
};

export function useArrangement({ hasHero, hasForm, hasHeader, stack, mirror, actionsLast }: PageParts): Arrangement {
  const { width, height, fontScale } = useWindowDimensions();
  const mode = useOnboardingMode(stack && hasHero, mirror);
  const stacked = hasHero && mode.kind === 'stack';
  const large = fontScale > LARGE_TEXT;
  const short = height < layout.shortWindow;
  const panes = hasHero ? paneStyles(mode, width) : undefined;
  const raised = hasHeader && (panes !== undefined || width >= WIDE);
  const following = actionsLast || raised || panes !== undefined || large || height < LOW;
  return {
    panes,
    stacked,
    raised,
    following,
    apart: following && (raised || !hasHeader),
    bare: large || (short && hasForm),
    narrow: stacked || (hasHero && mode.kind === 'pages'),
  };
}

function paneStyles(mode: OnboardingMode, windowWidth: number) {
  switch (mode.kind) {
    case 'pages': {
      const { first, gap } = mode.split;
      return { row: { gap }, hero: { width: first }, form: { width: windowWidth - first - gap } };
    }
    case 'columns':
      return {
        // The picture begins as far from its edge as the form ends from the other one, however large it is.
        row: { width: '100%', maxWidth: 1140, alignSelf: 'center', paddingStart: layout.screenInset },
        hero: { flex: 1, alignItems: 'flex-start' },
        form: { flex: 1, maxWidth: FORM_WIDTH },
      } as const;
    case 'stack':
    case 'phone':
      return undefined;
  }
}
