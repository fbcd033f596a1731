/** Exchange rates as exact decimal text: what was typed is what is stored, compared and converted with. */
import { decimalFraction, powerOfTen } from '../../localization/money';

export interface RationalRate {
  readonly numerator: number;
  readonly denominator: number;
}

const MAX_SAFE = BigInt(Number.MAX_SAFE_INTEGER);
const LARGEST = powerOfTen(12);
const SMALLEST_INVERSE = powerOfTen(15);

/** The one text of a positive rate: "1.5" for "1.50", "1,5" and "15e-1". */
export function canonicalRate(rate: string | number): string {
  if (rate === '1' || rate === 1) return '1'; // every entry in the wallet's own currency
  const { numerator, denominator } = decimalFraction(rate);
  if (numerator <= 0n) throw new Error('Enter a rate greater than zero.');
  if (numerator > MAX_SAFE || denominator > MAX_SAFE) assertReducesToSafe(numerator, denominator);
  if (numerator > denominator * LARGEST || numerator * SMALLEST_INVERSE < denominator) {
    throw new Error('This rate is outside the supported range.');
  }
  return decimalText(numerator, denominator);
}

/** The canonical text, or nothing for a value that is no rate. */
export function canonicalRateOf(rate: string | number): string | undefined {
  try {
    return canonicalRate(rate);
  } catch {
    return undefined;
  }
}

/** The canonical text of a rate that a person typed. A rate that no entry could keep is refused here already. */
export function recordableRate(rate: string | number): string {
  const rateText = canonicalRate(rate);
  if (!isRecordableRate(rateText)) throw new Error('This rate is outside the supported range.');
  return rateText;
}

/** Entries keep the nearest number beside the text, and that number needs an exact form of its own. */
export function isRecordableRate(rateText: string): boolean {
  return canonicalRateOf(Number(rateText)) !== undefined;
}

export function isCanonicalRate(value: unknown): value is string {
  return typeof value === 'string' && canonicalRateOf(value) === value;
}

export function exactRateRatio(rate: string | number): RationalRate {
  const { numerator, denominator } = decimalFraction(canonicalRate(rate));
  const divisor = commonDivisor(numerator, denominator);
  return { numerator: Number(numerator / divisor), denominator: Number(denominator / divisor) };
}

/**
 * The rate between two currencies from what one euro costs in each, to 12 significant digits. A very small rate, as from
 * Lebanese pounds, has room for fewer.
 */
export function crossRateText(fromPerEuro: string | number, toPerEuro: string | number): string {
  const from = decimalFraction(canonicalRate(fromPerEuro));
  const to = decimalFraction(canonicalRate(toPerEuro));
  const numerator = to.numerator * from.denominator;
  const denominator = to.denominator * from.numerator;
  for (const digits of [12, 11, 10]) {
    const rate = canonicalRateOf(roundedQuotient(numerator, denominator, digits));
    if (rate) return rate;
  }
  return canonicalRate(roundedQuotient(numerator, denominator, 9));
}

/** Parses JSON with every number as the text it was written in, so that no rate passes through floating point. */
export function parseDecimalJson(json: string): unknown {
  // A string is taken whole, so that digits inside it stay; what only begins like a number is refused.
  const quoted = json.replace(
    /"(?:[^"\\]|\\[\s\S])*"?|(-?(?:0|[1-9]\d*)(?:\.\d+)?(?:[eE][+-]?\d+)?)|-/g,
    (token, number) => {
      if (token === '-') throw new Error('Invalid rate response.');
      return number === undefined ? token : `"${number}"`;
    },
  );
  return JSON.parse(quoted);
}

function assertReducesToSafe(numerator: bigint, denominator: bigint): void {
  const divisor = commonDivisor(numerator, denominator);
  if (numerator / divisor > MAX_SAFE || denominator / divisor > MAX_SAFE) {
    throw new Error('The amount is outside the supported range.');
  }
}

function commonDivisor(a: bigint, b: bigint): bigint {
  return b === 0n ? a : commonDivisor(b, a % b);
}

/** The denominator is a power of ten: its zeros tell where the point stands. */
function decimalText(numerator: bigint, denominator: bigint): string {
  const decimals = String(denominator).length - 1;
  const digits = String(numerator).padStart(decimals + 1, '0');
  const fraction = digits.slice(digits.length - decimals).replace(/0+$/, '');
  const whole = digits.slice(0, digits.length - decimals);
  return fraction ? `${whole}.${fraction}` : whole;
}

function roundedQuotient(numerator: bigint, denominator: bigint, digits: number): string {
  const decimals = digits - 1 - decimalExponent(numerator, denominator);
  const scaled = decimals >= 0 ? numerator * powerOfTen(decimals) : numerator;
  const divisor = decimals >= 0 ? denominator : denominator * powerOfTen(-decimals);
  return `${(scaled + divisor / 2n) / divisor}e${-decimals}`;
}

/** The power of ten of the quotient's first digit. */
function decimalExponent(numerator: bigint, denominator: bigint): number {
  let exponent = String(numerator).length - String(denominator).length;
  const reaches =
    exponent >= 0 ? numerator >= denominator * powerOfTen(exponent) : numerator * powerOfTen(-exponent) >= denominator;
  if (!reaches) exponent -= 1;
  return exponent;
}
