import { decimalFraction, normalizeDecimalInput, powerOfTen } from '../../localization/money';

/**
 * The typed amount one step up (1) or down (-1) as plain decimal text, or nothing where no step is possible:
 * the text is no amount, it has more decimals than its currency, or the step would leave the range.
 */
export function stepAmount(
  text: string,
  direction: -1 | 1,
  fractionDigits: number,
  step: string | number = 1,
  minimum?: string | number,
): string | undefined {
  try {
    return stepped(text, direction, fractionDigits, step, minimum);
  } catch {
    return undefined; // a text that is no number has no next step
  }
}

function stepped(
  text: string,
  direction: -1 | 1,
  fractionDigits: number,
  step: string | number,
  minimum: string | number | undefined,
): string | undefined {
  if (!Number.isInteger(fractionDigits) || fractionDigits < 0 || fractionDigits > 3) return undefined;
  const scale = powerOfTen(fractionDigits);
  const current = unitsOf(completed(text), scale);
  const stepUnits = unitsOf(step, scale);
  if (current === undefined || stepUnits === undefined || stepUnits <= 0n || !isSafe(current)) return undefined;

  let next = current + BigInt(direction) * stepUnits;
  if (minimum !== undefined) {
    const lowest = unitsOf(minimum, scale);
    if (lowest === undefined || (direction < 0 && current <= lowest)) return undefined;
    if (next < lowest) next = lowest;
  }
  return isSafe(next) ? plainDecimal(next, scale, fractionDigits) : undefined;
}

/** Half-typed amounts count too: nothing is 0 and ".5" is 0.5. */
function completed(text: string): string {
  return normalizeDecimalInput(text).replace(/^([+-]?)\./, '$10.') || '0';
}

/** Whole units of 1/scale, or nothing when the value lies between two of them. */
function unitsOf(value: string | number, scale: bigint): bigint | undefined {
  const { numerator, denominator } = decimalFraction(value);
  const scaled = numerator * scale;
  return scaled % denominator === 0n ? scaled / denominator : undefined;
}

function isSafe(units: bigint): boolean {
  return Number.isSafeInteger(Number(units));
}

function plainDecimal(units: bigint, scale: bigint, fractionDigits: number): string {
  const size = units < 0n ? -units : units;
  const fraction = String(size % scale)
    .padStart(fractionDigits, '0')
    .replace(/0+$/, '');
  return `${units < 0n ? '-' : ''}${size / scale}${fraction && `.${fraction}`}`;
}
