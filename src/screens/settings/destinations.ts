/** The sections of the settings, by the name of the route that opens each. */
export const settingsDestinations = {
  home: 'SettingsHome',
  wallets: 'WalletSettings',
  backup: 'BackupSettings',
  appearance: 'AppearanceSettings',
  budgets: 'BudgetSettings',
  recurring: 'RecurringSettings',
  goals: 'SavingsGoalSettings',
  debts: 'DebtSettings',
  security: 'SecuritySettings',
  privacy: 'PrivacySettings',
  deletion: 'DeleteSettings',
} as const;

export type SettingsPlace = keyof typeof settingsDestinations;
/** Every place but the list that leads to the others. */
export type SettingsSection = Exclude<SettingsPlace, 'home'>;

/** Sections that open sheets. The page of each names a row for every one of them, by `SheetOf`. */
type SectionWithSheets = 'wallets' | 'backup' | 'appearance';

/** The sheets of the settings, each with the section whose page has the row that opens it. */
export const settingsSheets = {
  rename: 'wallets',
  currency: 'wallets',
  categories: 'wallets',
  rates: 'wallets',
  share: 'wallets',
  switch: 'wallets',
  new: 'wallets',
  delete: 'wallets',
  cloud: 'backup',
  formats: 'appearance',
} as const satisfies Readonly<Record<string, SectionWithSheets>>;

export type SettingsSheet = keyof typeof settingsSheets;
export type SheetOf<Section extends SectionWithSheets> = {
  [Sheet in SettingsSheet]: (typeof settingsSheets)[Sheet] extends Section ? Sheet : never;
}[SettingsSheet];

/** An unknown route leads to the list. */
export function settingsSection(routeName: string | undefined): SettingsPlace {
  const places = Object.keys(settingsDestinations) as SettingsPlace[];
  return places.find((place) => settingsDestinations[place] === routeName) ?? 'home';
}
