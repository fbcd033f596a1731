import { searchKey } from '../../localization/searchKey';
import type { Option } from '../interaction/options';

export interface PickerOption extends Option {
  /** Further text that a search finds. */
  readonly search?: string;
}

export const SLICE = 40;
/** More categories than these are searched rather than read. */
export const FEW_CATEGORIES = 12;

export function matchingOptions(options: readonly PickerOption[], search: string): readonly PickerOption[] {
  const wanted = searchKey(search);
  return options.filter((option) => searchKey(`${option.label} ${option.search ?? ''}`).includes(wanted));
}

/** The first matches. The chosen option is always among them while it matches. */
export function shownOptions(matches: readonly PickerOption[], choice: string, limit: number): readonly PickerOption[] {
  const shown = matches.slice(0, limit);
  const chosen = matches.find((option) => option.value === choice);
  return chosen && !shown.includes(chosen) ? [chosen, ...shown] : shown;
}
