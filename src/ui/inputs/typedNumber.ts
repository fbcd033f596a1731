import { normalizeEntryNumber } from './normalizeEntryNumber';

/** A typed number as plain decimal text. What is no number reads "NaN", and so fails wherever it is used. */
export function typedNumber(text: string, { locale }: { readonly locale: string }): string {
  try {
    return normalizeEntryNumber(text, locale);
  } catch {
    return 'NaN';
  }
}
