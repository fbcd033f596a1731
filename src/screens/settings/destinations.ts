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

/** An unknown route leads to the list. */
export function settingsSection(routeName: string | undefined): SettingsPlace {
  const places = Object.keys(settingsDestinations) as SettingsPlace[];
  return places.find((place) => settingsDestinations[place] === routeName) ?? 'home';
}
