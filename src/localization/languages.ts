export type Direction = 'ltr' | 'rtl';

export interface LanguageEntry {
  readonly code: string;
  /** The language's name in itself. */
  readonly name: string;
  readonly direction: Direction;
  readonly digits: 'latn' | 'arab';
  /** Whether the app can be set to it. */
  readonly enabled: boolean;
}

const LANGUAGE_REGISTRY = [
  { code: 'en', name: 'English', direction: 'ltr', digits: 'latn', enabled: true },
  { code: 'ar', name: 'العربية', direction: 'rtl', digits: 'arab', enabled: true },
  { code: 'fr', name: 'Français', direction: 'ltr', digits: 'latn', enabled: true },
  { code: 'hi', name: 'हिन्दी', direction: 'ltr', digits: 'latn', enabled: false },
  { code: 'ur', name: 'اردو', direction: 'rtl', digits: 'latn', enabled: false },
  { code: 'zh-Hans', name: '简体中文', direction: 'ltr', digits: 'latn', enabled: false },
  { code: 'ja', name: '日本語', direction: 'ltr', digits: 'latn', enabled: false },
  { code: 'ko', name: '한국어', direction: 'ltr', digits: 'latn', enabled: false },
  { code: 'es', name: 'Español', direction: 'ltr', digits: 'latn', enabled: false },
  { code: 'pt-BR', name: 'Português (Brasil)', direction: 'ltr', digits: 'latn', enabled: false },
] as const satisfies readonly LanguageEntry[];
/** A language that the app can be set to. With a new one, the compiler names what it still lacks. */
export type LanguageCode = Extract<(typeof LANGUAGE_REGISTRY)[number], { enabled: true }>['code'];
/** Two more have texts already and wait for a reader who grew up with them. */
export type TranslatedLanguage = LanguageCode | 'es' | 'pt-BR';

export const ENABLED_LANGUAGES: readonly LanguageEntry[] = LANGUAGE_REGISTRY.filter((language) => language.enabled);
export const SUPPORTED_LANGUAGES = ENABLED_LANGUAGES.map((language) => language.code);

const RIGHT_TO_LEFT = /^(ar|ur|fa|he|ps|dv|ku-arab)(-|$)/i;

/** The language of the app that serves a language tag best: "fr-CA" gives "fr". */
export function resolveLanguage(tag: unknown, fallback = 'en'): string {
  const wanted = typeof tag === 'string' ? tag.toLowerCase() : '';
  const exact = SUPPORTED_LANGUAGES.find((code) => code.toLowerCase() === wanted);
  return exact ?? SUPPORTED_LANGUAGES.find((code) => primarySubtag(code) === primarySubtag(wanted)) ?? fallback;
}

export function supportedLanguage(code: unknown): code is string {
  return SUPPORTED_LANGUAGES.includes(code as string);
}

export function languageName(code: string): string {
  return registered(code)?.name ?? code;
}

export function languageDirection(code: string): Direction {
  return registered(code)?.direction ?? (RIGHT_TO_LEFT.test(code) ? 'rtl' : 'ltr');
}

/** What stands between texts in a row. Arabic has a comma of its own. */
export function comma(language: string): string {
  return languageDirection(language) === 'rtl' ? '، ' : ', ';
}

export function languageDigits(code: string): 'latn' | 'arab' {
  return registered(code)?.digits ?? 'latn';
}

/** The language a wallet is shown in: its own choice, else the app's, else the one it was made in. */
export function walletLanguage(
  settings: { readonly languageOverride?: string | undefined; readonly language?: string | undefined },
  appLanguage?: string,
): string {
  if (supportedLanguage(settings.languageOverride)) return settings.languageOverride;
  if (appLanguage !== undefined) return appLanguage;
  return supportedLanguage(settings.language) ? settings.language : 'en';
}

function registered(code: string): LanguageEntry | undefined {
  return LANGUAGE_REGISTRY.find((language) => language.code === code);
}

function primarySubtag(code: string): string {
  return code.toLowerCase().split('-', 1)[0] as string;
}
