/** The sections of the settings, by the name of the route that opens each. */
export const settingsDestinations = {
  home: 'SettingsHome',
  wallets: 'WalletSettings',
  appearance: 'AppearanceSettings',
  security: 'SecuritySettings',
  privacy: 'PrivacySettings',
  deletion: 'DeleteSettings',
} as const;

export type SettingsPlace = keyof typeof settingsDestinations;
/** Every place but the list that leads to the others. */
export type SettingsSection = Exclude<SettingsPlace, 'home'>;

/** The sheets of the settings, each with the section whose page has the row that opens it. */
export const settingsSheets = {
  rename: 'wallets',
  currency: 'wallets',
  categories: 'wallets',
  rates: 'wallets',
  switch: 'wallets',
  new: 'wallets',
  formats: 'appearance',
} as const satisfies Readonly<Record<string, SettingsSection>>;

export type SettingsSheet = keyof typeof settingsSheets;
/** The sheets of one section: its page has a row for each. */
export type SheetOf<Section extends SettingsSection> = {
  [Sheet in SettingsSheet]: (typeof settingsSheets)[Sheet] extends Section ? Sheet : never;
}[SettingsSheet];

/** An unknown route leads to the list. */
export function settingsSection(routeName: string | undefined): SettingsPlace {
  const places = Object.keys(settingsDestinations) as SettingsPlace[];
  return places.find((place) => settingsDestinations[place] === routeName) ?? 'home';
}
