import type { AppearancePreference } from '../../vault/deviceItems';
import { COVERED_FOOT, COVERED_TOP } from '../layout/coveredEdges';
import { RING_INSIDE } from '../layout/focusRing';
import { radius } from '../layout/tokens';
import { type PaletteToken, tokenNames, tokenValue } from './palette';

const STYLE_ID = 'quonda-palette';
const APPEARANCE_ATTRIBUTE = 'data-quonda-appearance';
const ICON_ATTRIBUTE = 'data-quonda-icon';

/** Shows the chosen appearance, and the page icon that suits it. Does nothing outside a browser page. */
export function applyWebAppearance(appearance: AppearancePreference): void {
  if (typeof document === 'undefined') return;
  if (!document.getElementById(STYLE_ID)) {
    const style = document.createElement('style');
    style.id = STYLE_ID;
    style.textContent = webPaletteCss();
    document.head.append(style);
  }
  document.documentElement.setAttribute(APPEARANCE_ATTRIBUTE, appearance);
  for (const link of document.querySelectorAll<HTMLLinkElement>(`link[${ICON_ATTRIBUTE}]`)) {
    link.media = iconMedia(link.getAttribute(ICON_ATTRIBUTE), appearance);
  }
}

/** What a finger needs, in both directions, where a control is drawn smaller. */
const TOUCH_AREA = 44;
/** What a control with the focus needs of a window that is low, whatever floats over it. */
const FOCUS_ROOM = 64;
const CONTROLS = ['button', 'checkbox', 'link', 'menuitem', 'menuitemradio', 'radio', 'switch', 'tab'];
const CONTROL = `:is(${CONTROLS.map((role) => `[role="${role}"]`).join()})`;
const CHOSEN = [
  ...['pressed="true"', 'selected="true"', 'current="page"'].map((state) => `[aria-${state}]`),
  '[role="radio"][aria-checked="true"]',
  // Their rows have words beside the mark, which alone is filled.
  ...['checkbox', 'switch'].map((role) => `[role="${role}"][aria-checked="true"] > [aria-hidden="true"]`),
];

/**
 * The order decides: of equally specific rules the last one wins. Corners are rounded for the ring of focus, so not where
 * only the app itself sets the focus: there a row would be cut out of its card. A finger that moves sideways would count as
 * the back button, which closes an entry.
 */
export function webPaletteCss(): string {
  const root = (appearance?: AppearancePreference) =>
    appearance ? `:root[${APPEARANCE_ATTRIBUTE}="${appearance}"]` : ':root';
  const chosen = `:is(${CHOSEN.join()})`;
  return `
${root()}{color-scheme: light;${declarations('light')}}
:focus-visible{outline: 2px solid var(--quonda-brand); outline-offset: 2px; scroll-margin: 8px;}
:where(:focus-visible:not([tabindex="-1"])){border-radius: 6px;}
:focus-visible::after{content: var(${RING_INSIDE}, none); position: absolute; inset: 2px; border: 2px solid var(--quonda-brand); border-radius: ${radius.control}px; pointer-events: none;}
[aria-invalid="true"]:focus-visible{outline-color: var(--quonda-expense);}
html{overscroll-behavior-x: none;}
[role="dialog"]{overscroll-behavior: contain;}
${CONTROL}, [role="navigation"]{transition: opacity 120ms;}
${CONTROL}::before{content: ""; position: absolute; z-index: -1; inset: min(0px, (100% - ${TOUCH_AREA}px) / 2);}
div{scroll-padding: var(${COVERED_TOP}, 0px) 0 min(var(${COVERED_FOOT}, 0px), 100% - ${FOCUS_ROOM}px);}
dialog{${COVERED_TOP}: 0px; ${COVERED_FOOT}: 0px;}
@media (forced-colors: active){
:focus-visible{outline-color: Highlight;}
:focus-visible::after{border-color: Highlight;}
${chosen}, ${chosen} *{forced-color-adjust: none; color: HighlightText !important;}
${chosen}{background-color: Highlight !important;}
[role="navigation"]{background-color: Canvas;}
}
@media (prefers-reduced-motion: reduce){*, *::before, *::after{animation-duration: 0.01ms !important; transition-duration: 0s !important; scroll-behavior: auto !important;}}
${root('dark')}{color-scheme: dark;${declarations('dark')}}
@media (prefers-color-scheme: dark){${root('system')}{color-scheme: dark;${declarations('dark')}}}
@media (prefers-contrast: more){${root()}{${declarations('highContrastLight')}}${root('dark')}{${declarations('highContrastDark')}}}
@media (prefers-color-scheme: dark) and (prefers-contrast: more){${root('system')}{${declarations('highContrastDark')}}}
`;
}

function declarations(variant: keyof PaletteToken): string {
  return tokenNames.map((name) => `--quonda-${name}:${tokenValue(name, variant)}`).join(';');
}

function iconMedia(scheme: string | null, appearance: AppearancePreference): string {
  if (appearance === 'system') return `(prefers-color-scheme: ${scheme})`;
  return scheme === appearance ? 'all' : 'not all';
}
