import { currencyMinorDigits } from './currencies';
import { westernDigits } from './westernDigits';

/** Whole minor units of one currency: 1250 is 12.50 EUR, 1.250 KWD or 1250 JPY. */
export type Minor = number;

/** Why an amount is refused, for the field in which it was typed. */
export class AmountError extends Error {}

/** The exact value of a decimal text. The denominator is a power of ten, and the fraction is not reduced. */
export interface ExactFraction {
  readonly numerator: bigint;
  readonly denominator: bigint;
}

/** A table, because `**` on a BigInt may be compiled to Math.pow, which refuses it. */
const POWERS_OF_TEN: readonly bigint[] = Array.from({ length: 31 }, (_, zeros) => BigInt(`1${'0'.repeat(zeros)}`));
const MAX_INPUT_LENGTH = 100;
const DECIMAL = /^([+-]?)(\d+)(?:\.(\d*))?(?:e([+-]?\d+))?$/i;

/** Minor digits under the name that amounts use for them. */
export const currencyDigits = currencyMinorDigits;

/**
 * Reads decimal text as an amount of a currency. "reject" refuses decimals that the currency can't hold. "typed" is for
 * what somebody has just typed: three decimals can mean thousands there, so a currency with fewer has no "1.500" either.
 */
export function decimalToMinor(
  value: string | number,
  currency: string,
  mode: 'reject' | 'round' | 'typed' = 'reject',
  digits?: number,
): Minor {
  const { numerator, denominator } = decimalFraction(value);
  const places = currencyMinorDigits(currency, digits);
  const scaled = numerator * powerOfTen(places);
  const canMeanThousands = mode === 'typed' && places < 3 && denominator === 1000n;
  if (canMeanThousands || (mode !== 'round' && scaled % denominator !== 0n)) {
    throw new AmountError(`${currency} supports ${places} decimal places.`);
  }
  return safeMoneyNumber(roundedQuotient(scaled, denominator));
}

/** The plain decimal text of an amount, such as "-0.05", with all its decimal places. */
export function minorToDecimal(amount: Minor, currency: string, digits?: number): string {
  assertAmount(amount);
  const places = currencyMinorDigits(currency, digits);
  const text = String(Math.abs(amount)).padStart(places + 1, '0');
  const sign = amount < 0 ? '-' : '';
  return places === 0 ? sign + text : `${sign}${text.slice(0, -places)}.${text.slice(-places)}`;
}

/** The rate says how much of the currency `to` one whole unit of the currency `from` buys. */
export function convertCurrencyMinor(
  amount: Minor,
  from: string,
  to: string,
  rate: string | number,
  fromDigits?: number,
  toDigits?: number,
): Minor {
  assertAmount(amount);
  const { numerator, denominator } = decimalFraction(rate);
  if (numerator <= 0n) throw new Error('Exchange rate must be positive.');
  const target = powerOfTen(currencyMinorDigits(to, toDigits));
  const source = powerOfTen(currencyMinorDigits(from, fromDigits));
  return safeMoneyNumber(roundedQuotient(BigInt(amount) * numerator * target, denominator * source));
}

/** Exact even where the total leaves the safe range on its way. */
export function sumMoney(amounts: readonly Minor[]): Minor {
  let total = 0;
  let beyond = 0n;
  for (const amount of amounts) {
    assertAmount(amount);
    const next = total + amount;
    if (Number.isSafeInteger(next)) {
      total = next;
    } else {
      beyond += BigInt(total);
      total = amount;
    }
  }
  return safeMoneyNumber(beyond + BigInt(total));
}

/** So many parts of an amount, such as 3 of 31, in whole minor units: halves are rounded upward. */
export function shareOfMoney(amount: Minor, parts: number, whole: number): Minor {
  assertAmount(amount);
  const [doubled, divisor] = [2n * BigInt(amount) * BigInt(parts) + BigInt(whole), 2n * BigInt(whole)];
  const quotient = doubled / divisor; // rounded toward zero
  return Number(doubled < quotient * divisor ? quotient - 1n : quotient);
}

/** Brings the result of exact arithmetic back to an amount. */
export function safeMoneyNumber(value: bigint | number): Minor {
  const amount = Number(value);
  if (!Number.isSafeInteger(amount)) throw new AmountError('The amount is outside the supported range.');
  return amount;
}

export function decimalFraction(value: string | number): ExactFraction {
  const text = normalizeDecimalInput(String(value));
  if (text.length > MAX_INPUT_LENGTH) throw new AmountError('The number is too long.');
  const match = DECIMAL.exec(text);
  if (!match) throw new AmountError('Enter a valid decimal number.');
  const [, sign, whole = '', fraction = '', exponent = '0'] = match;
  const scale = Number(exponent) - fraction.length;
  if (Math.abs(scale) > 30) throw new AmountError('The number is outside the supported range.');
  const magnitude = BigInt(whole + fraction);
  const digits = sign === '-' ? -magnitude : magnitude;
  return scale < 0
    ? { numerator: digits, denominator: powerOfTen(-scale) }
    : { numerator: digits * powerOfTen(scale), denominator: 1n };
}

/** A comma is always a decimal mark. Only Arabic marks of thousands are left out, since nothing else can be meant. */
export function normalizeDecimalInput(text: string): string {
  return westernDigits(text.trim())
    .replace(/\u066b/g, '.')
    .replace(/\u066c/g, '')
    .replace(',', '.');
}

/** Rounds half away from zero. The divisor is 1 or a power of ten. */
function roundedQuotient(dividend: bigint, divisor: bigint): bigint {
  const half = divisor / 2n;
  return dividend < 0n ? (dividend - half) / divisor : (dividend + half) / divisor;
}

export function powerOfTen(exponent: number): bigint {
  return POWERS_OF_TEN[exponent] ?? BigInt(`1${'0'.repeat(exponent)}`); // not `**`, which a compiler may turn into Math.pow
}

function assertAmount(amount: Minor): void {
  if (!Number.isSafeInteger(amount)) throw new Error('Invalid monetary amount.');
}
