import { languageName, supportedLanguage } from '../../../localization/languages';
import { currentLanguage } from '../../../localization/presentation';
import { regionName } from '../../../localization/regionNames';
import { text, tr } from '../../../localization/translate';

/** What the settings call their values. Each first word stands for every value that has none of its own. */
const WORDS: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  formattingScope: { '': text('Customize this wallet'), device: text('Follow device defaults') },
  regionMode: { '': text('Selected region'), device: text('Follow device region') },
  hourStyle: { '': text('Automatic'), h12: text('12-hour clock'), h23: text('24-hour clock') },
  dateOrder: {
    '': text('Follow the region'),
    dmy: text('Day, Month, Year'),
    mdy: text('Month, Day, Year'),
    ymd: text('Year, Month, Day'),
  },
};

/** The words for one stored setting. */
export function settingValue(key: string, value: string): string {
  const words = WORDS[key];
  if (words) return tr(words[value] ?? words[''] ?? value);
  switch (key) {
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
