import { westernDigits } from './westernDigits';

const BEYOND_ASCII = /[^\0-\x7f]/;
/** Written either way, and the apostrophe that no keyboard has. */
const ALIKE: Readonly<Record<string, string>> = { ة: 'ه', ى: 'ي', œ: 'oe', '’': "'" };

/**
 * What a search compares. Letters are alike with and without their marks: "egypte" finds "Égypte", "عمان" finds "عُمان".
 * Digits are alike in every script: "3" finds "٣".
 */
export function searchKey(text: string): string {
  if (!BEYOND_ASCII.test(text)) return text.toLowerCase().trim();
  const letters = text.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase();
  return westernDigits(letters)
    .replace(/[ةىœ’]/g, (letter) => ALIKE[letter] ?? letter)
    .trim();
}
