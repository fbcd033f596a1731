import type { WalletSettings } from '../../../ledger/types';
import type { WalletPreferences } from '../../../ledger/wallet/preferences';
import type { DateOrder, FormattingPreferences, HourStyle, NumberStyle } from '../../../localization/presentation';
import { regionName } from '../../../localization/regionNames';
import { REGION_OPTIONS, regionCode } from '../../../localization/regions';
import { text, tr } from '../../../localization/translate';
import type { PickerOption } from '../../../ui/inputs/pickerOptions';

/** English source texts, as are those below. Digits stand for themselves. */
export const numberStyles: Readonly<Record<NumberStyle, string>> = {
  auto: text('Automatic'),
  latn: '12345',
  arab: '١٢٣٤٥',
};

export const hourStyles: Readonly<Record<HourStyle, string>> = {
  auto: text('Automatic'),
  h12: text('12-hour clock'),
  h23: text('24-hour clock'),
};

export const dateOrders: Readonly<Record<DateOrder, string>> = {
  regional: text('Follow the region'),
  dmy: text('Day, Month, Year'),
  mdy: text('Month, Day, Year'),
  ymd: text('Year, Month, Day'),
};

export type FormattingScope = 'device' | 'wallet';

export const formattingScopes: Readonly<Record<FormattingScope, string>> = {
  device: text('Follow device defaults'),
  wallet: text('Customize this wallet'),
};

export function regionLabel({ regionMode, locale }: FormattingPreferences, device: string, language: string): string {
  return regionMode === 'device' ? deviceRegionLabel(device, language) : regionName(locale, language) || locale;
}

function deviceRegionLabel(device: string, language: string): string {
  return tr('Follow device region: {region}', undefined, { region: regionName(device, language) || device });
}

/** The device's own region, then all regions that there are. */
export function regionChoices(device: string, language: string): readonly PickerOption[] {
  return [
    { value: 'device', label: deviceRegionLabel(device, language) },
    ...REGION_OPTIONS.map(([code, locale]) => ({ value: locale, label: regionName(locale, language), search: code })),
  ];
}

/** Which of the choices is in force. A stored locale may write its region in another way. */
export function chosenRegion({ regionMode, locale }: FormattingPreferences): string {
  if (regionMode === 'device') return 'device';
  return REGION_OPTIONS.find(([code]) => code === regionCode(locale))?.[1] ?? locale;
}

export function regionPatch(choice: string, device: string): Partial<FormattingPreferences> {
  return choice === 'device' ? { regionMode: 'device', locale: device } : { regionMode: 'fixed', locale: choice };
}

/**
 * Lets a wallet follow the device or go its own way. Nothing that it shows may change by that alone, so the formats in
 * force become its own unless it had some, and those it had are kept for the way back.
 */
export function scopePatch(
  scope: FormattingScope,
  settings: WalletSettings,
  inForce: FormattingPreferences,
): WalletPreferences {
  if (settings.regionMode) return { formattingScope: scope };
  return scope === 'wallet' ? { ...inForce, formattingScope: scope } : { formattingScope: scope, regionMode: 'fixed' };
}
