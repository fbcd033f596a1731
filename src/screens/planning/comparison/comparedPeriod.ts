/** What the two periods and the change between them look like, everywhere in the report. */
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { useThemeColors } from '../../../ui/theme/appearance';

export type ComparedPeriod = 'current' | 'previous';

export const COMPARED_PERIODS: readonly ComparedPeriod[] = ['current', 'previous'];

export function periodLabel(period: ComparedPeriod): string {
  return period === 'current' ? tr('Current period') : tr('Previous period');
}

export function usePeriodColor(period: ComparedPeriod): string {
  const { brand, muted } = useThemeColors();
  return period === 'current' ? brand : muted;
}

export function changeText(change: Minor): string {
  return formatCurrency(change, change > 0);
}

/** Red for what costs more than before, green for what saves. */
export function useChangeColor(saved: Minor): string {
  const { income, expense, muted } = useThemeColors();
  if (saved === 0) return muted;
  return saved > 0 ? income : expense;
}
