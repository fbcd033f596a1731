import type { AppearancePreference } from '../../vault/deviceItems';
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

/** The order decides: of equally specific rules the last one wins. */
export function webPaletteCss(): string {
  const root = (appearance?: AppearancePreference) =>
    appearance ? `:root[${APPEARANCE_ATTRIBUTE}="${appearance}"]` : ':root';
  return `
${root()}{color-scheme: light;${declarations('light')}}
:focus-visible{outline: 2px solid var(--quonda-brand); outline-offset: 3px;}
[role="dialog"]{overscroll-behavior: contain;}
@media (forced-colors: active){:focus-visible{outline-color: Highlight;}}
@media (prefers-reduced-motion: reduce){*, *::before, *::after{animation-duration: 0.01ms !important; transition-duration: 0.01ms !important; scroll-behavior: auto !important;}}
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
