import { ownValue } from '../platform/ownValue';
import { displayNames } from './formatters';
import { REGION_NAMES } from './regionNameData';
import { regionCode } from './regions';

/** The name of a locale's region in a language, or nothing where the locale names no region. */
export function regionName(locale: string, language: string): string {
  const region = regionCode(locale);
  if (!region) return '';
  return ownValue(REGION_NAMES, language)?.[region] ?? platformName(region, language);
}

function platformName(region: string, language: string): string {
  try {
    return displayNames(language, 'region').of(region) ?? region;
  } catch {
    return region; // no names on this engine, or none for this language
  }
}
