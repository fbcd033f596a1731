/** The exchange rate behind two amounts that a person typed. */
import { decimalFraction, decimalToMinor, minorToDecimal } from '../../localization/money';
import { canonicalRateOf, crossRateText, isRecordableRate } from '../rates/exactRates';
import type { Minor } from '../types';

const MAX_DECIMALS = 15;

export interface AmountConversion {
  readonly originalAmount: Minor;
  /** As typed, never worked out from the rate again. */
  readonly amount: Minor;
  readonly rateText: string;
  /** Whether the exact rate has more decimals than a rate can keep. */
  readonly approximate: boolean;
}

export function amountConversion(
  originalText: string,
  walletText: string,
  originalCurrency: string,
  walletCurrency: string,
  originalDigits: number,
  walletDigits: number,
): AmountConversion {
  const originalAmount = decimalToMinor(originalText, originalCurrency, 'typed', originalDigits);
  const amount = decimalToMinor(walletText, walletCurrency, 'typed', walletDigits);
  if (originalAmount <= 0 || amount <= 0) throw new Error('Enter amounts greater than zero.');
  // In whole units of both currencies.
  const dividend = BigInt(`${amount}${'0'.repeat(originalDigits)}`);
  const divisor = BigInt(`${originalAmount}${'0'.repeat(walletDigits)}`);
  const rateText =
    nearestRate(dividend, divisor) ??
    crossRateText(
      minorToDecimal(originalAmount, originalCurrency, originalDigits),
      minorToDecimal(amount, walletCurrency, walletDigits),
    );
  const rate = decimalFraction(rateText);
  return { originalAmount, amount, rateText, approximate: rate.numerator * divisor !== rate.denominator * dividend };
}

/** With as many decimals as a rate can keep, both as text and as the number beside it. */
function nearestRate(dividend: bigint, divisor: bigint): string | undefined {
  for (let decimals = MAX_DECIMALS; decimals >= 0; decimals -= 1) {
    const scaled = (BigInt(`${dividend}${'0'.repeat(decimals)}`) + divisor / 2n) / divisor;
    const rateText = canonicalRateOf(`${scaled}e-${decimals}`);
    if (rateText && isRecordableRate(rateText)) return rateText;
  }
  return undefined;
}
