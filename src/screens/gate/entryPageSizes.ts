import type { OnboardingMode } from '../../ui/pages/onboarding/chooseOnboardingMode';

/** Width of the name "Quonda" in the heaviest font of any system, for a size of 1. */
export const WORDMARK_WIDTH = 3.9;
const SIDE_PADDING = 16;
export const ARTWORK_SHAPE = { width: 1312, height: 1199 };
/** What a phone's welcome page shows beside picture and name: the slogan, two buttons, notes and links. */
const WELCOME_TEXTS = 282;

export interface EntryPageSizes {
  readonly artwork: number;
  readonly emblem: number;
  readonly wordmark: number;
}

/** How large the pictures of the first page are. The height is what the system's bars leave. */
export function entryPageSizes(
  mode: OnboardingMode['kind'],
  welcome: boolean,
  window: { readonly width: number; readonly height: number },
): EntryPageSizes {
  const { width, height } = window;
  switch (mode) {
    case 'pages':
    case 'columns': {
      const pane = (Math.min(width, 1280) - 112) / 2;
      return {
        artwork: Math.min(pane, 560, height * 0.58),
        emblem: Math.min(pane, 340, height * 0.5),
        wordmark: Math.min(welcome ? 142 : 90, pane / WORDMARK_WIDTH),
      };
    }
    case 'stack':
    case 'phone': {
      const wordmark = Math.min(132, height / 4, (width - 2 * SIDE_PADDING) / WORDMARK_WIDTH);
      const free = height - WELCOME_TEXTS - 1.2 * wordmark;
      const artwork = Math.min(height * 0.5, (free * ARTWORK_SHAPE.width) / ARTWORK_SHAPE.height);
      return {
        artwork: Math.min(width, 500, Math.max(260, artwork)),
        emblem:
          mode === 'stack' ? Math.min(340, height * 0.3) : Math.min(width - 40, 320, Math.max(180, height * 0.26)),
        wordmark,
      };
    }
  }
}
