import type { DateKey } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';

/** Such as "1 Mar – 31 Mar", or one day alone. */
export function rangeText(start: DateKey, end: DateKey): string {
  return start === end ? dayText(start) : `${dayText(start)} – ${dayText(end)}`;
}

export function dayText(day: DateKey): string {
  return formatDate(day, { month: 'short', day: 'numeric' });
}
