import { setPageLanguage } from '../platform/pageLanguage';
import { createStore } from '../platform/store';
import { type Direction, languageDigits, languageDirection, resolveLanguage } from './languages';
import { onCatalogLoaded, preloadCatalog } from './loadCatalog';
import { regionalFirstDay, regionCode } from './regions';

/** "auto" takes the language's own digits. */
export type NumberStyle = 'auto' | 'latn' | 'arab';
/** "auto" takes the locale's own clock. */
export type HourStyle = 'auto' | 'h12' | 'h23';
/** The order of day, month and year; "regional" takes the region's own. */
export type DateOrder = 'regional' | 'dmy' | 'mdy' | 'ymd';

/** How a device or a wallet writes dates and numbers. */
export interface FormattingPreferences {
  readonly locale: string;
  /** "device" follows the device's locale, "fixed" keeps `locale`. */
  readonly regionMode: 'fixed' | 'device';
  readonly numberStyle: NumberStyle;
  readonly hourStyle: HourStyle;
  readonly dateOrder: DateOrder;
}

type Formats = Omit<FormattingPreferences, 'regionMode'>;

let language = 'en';
let formats: Formats = { locale: '', numberStyle: 'auto', hourStyle: 'auto', dateOrder: 'regional' };
const changes = createStore({ revision: 0 });
onCatalogLoaded(presentationChanged);

export function currentLanguage(): string {
  return language;
}

/** Takes any tag, and English for what the app can't be set to. Its texts follow when they are not loaded yet. */
export function setLanguage(tag?: string): void {
  if (takeLanguage(tag)) presentationChanged();
}

/** Sets the language together with formats that were set before it, so that all of it is told once. */
export function setLanguageAndFormats(tag: string): void {
  takeLanguage(tag);
  presentationChanged();
}

/** Whoever changes what is on the screen tells it with `setLanguageAndFormats`. */
export function setNumberPresentation(
  locale: string,
  numberStyle: NumberStyle = 'auto',
  hourStyle: HourStyle = 'auto',
  dateOrder: DateOrder = 'regional',
): void {
  formats = { locale, numberStyle, hourStyle, dateOrder };
}

/** Answers whether it is another language than before. */
function takeLanguage(tag: string | undefined): boolean {
  const previous = language;
  language = resolveLanguage(tag);
  setPageLanguage(language, languageDirection(language));
  void preloadCatalog(language);
  return language !== previous;
}

/** With `getFormattingRevision`, what a component needs to draw again when texts, dates or amounts change. */
export const subscribeFormatting = changes.subscribe;

/** Grows with every change of the language, its texts and the formats. */
export function getFormattingRevision(): number {
  return changes.get().revision;
}

function presentationChanged(): void {
  changes.set({ revision: getFormattingRevision() + 1 });
}

export function currentFormats(): Formats {
  return formats;
}

export function currentHourStyle(): HourStyle {
  return formats.hourStyle;
}

export function currentDateOrder(): DateOrder {
  return formats.dateOrder;
}

/** The locale that dates and numbers are written in: the words of a language, the layout of the chosen region. */
export function uiLocale(forLanguage = language): string {
  return presentationLocale(formats.locale, forLanguage, formats.numberStyle);
}

/** Joins the language with the region of the locale: English in "fr-CH" with Western digits is "en-CH-u-ca-gregory-nu-latn". */
export function presentationLocale(locale: string, language: string, numberStyle: NumberStyle = 'auto'): string {
  const region = regionCode(locale) ?? regionCode(language);
  const digits = numberStyle === 'arab' || numberStyle === 'latn' ? numberStyle : languageDigits(language);
  const words = language.replace(/-u-.*$/i, '').replace(/-([a-z]{2}|\d{3})(?=-|$)/i, '');
  return `${words}${region ? `-${region}` : ''}-u-ca-gregory-nu-${digits}`;
}

/** The first day of the week, from 1, Monday, to 7, Sunday. */
export function firstDayOfWeek(): number {
  return regionalFirstDay(formats.locale);
}

export function isRtl(): boolean {
  return languageDirection(language) === 'rtl';
}

/** The side that a field's text starts on. Not "start", which iPhones take for left in every field. */
export function fieldSide(direction = languageDirection(language)): 'left' | 'right' {
  return direction === 'rtl' ? 'right' : 'left';
}

/** Texts and fields don't follow the layout's direction by themselves. A field needs `fieldSide`, too. */
export function inputDirectionStyle(forLanguage = language): { textAlign: 'start'; writingDirection: Direction } {
  return { textAlign: 'start', writingDirection: languageDirection(forLanguage) };
}
