import { formatUiDecimal, formatUiNumber } from '../../localization/formatDates';
import { tr } from '../../localization/translate';

/** Such as "1 EUR = 0.95 CHF", with dots for a rate that nobody has entered yet. */
export function rateEquation(from: string, to: string, rateText?: string, { approximate = false } = {}): string {
  const rate = rateText === undefined ? '…' : formatUiDecimal(rateText);
  const values = { one: formatUiNumber(1), from, rate, to };
  return approximate
    ? tr('{one} {from} ≈ {rate} {to}', undefined, values)
    : tr('{one} {from} = {rate} {to}', undefined, values);
}
