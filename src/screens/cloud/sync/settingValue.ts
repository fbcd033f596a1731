/*
 * Turns a stored setting into words that a person can read. Settings with a fixed set of values
 * are looked up in a table; regions, languages and number styles have their own rules, and
 * anything else comes back as it is stored.
 */
import { languageName, supportedLanguage } from '../../../localization/languages';
import { currentLanguage } from '../../../localization/presentation';
import { regionName } from '../../../localization/regionNames';
import { text, tr } from '../../../localization/translate';

/** What the settings call their values. "other" stands for every value that has no word of its own. */
const WORDS: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  formattingScope: { other: text('Customize this wallet'), device: text('Follow device defaults') },
  regionMode: { other: text('Selected region'), device: text('Follow device region') },
  hourStyle: { other: text('Automatic'), h12: text('12-hour clock'), h23: text('24-hour clock') },
  dateOrder: {
    other: text('Follow the region'),
    dmy: text('Day, Month, Year'),
    mdy: text('Month, Day, Year'),
    ymd: text('Year, Month, Day'),
  },
};

/** The words for one stored setting. */
export function settingValue(key: string, value: string): string {
  // An unlisted value takes the word under `other`: `hourStyle` with `h12` gives "12-hour clock",
  // with any unlisted value "Automatic".
  if (key in WORDS) return tr((WORDS[key]?.[value] ?? WORDS[key]?.other) as string);
  switch (key) {
    // A region for which no name is found shows its stored code.
    case 'locale':
      return regionName(value, currentLanguage()) || value;
    case 'language':
    case 'languageOverride':
      if (value === 'app') return tr('Same as app');
      return supportedLanguage(value) ? languageName(value) : value;
    case 'numberStyle':
      return { latn: '12345', arab: '١٢٣٤٥' }[value] ?? tr('Automatic');
    default:
      return value;
  }
}
