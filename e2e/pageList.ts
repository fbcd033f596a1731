import type { Page } from 'playwright';
import { ARABIC_CATALOG } from '../src/catalogs/ar.ts';
import { FRENCH_CATALOG } from '../src/catalogs/fr.ts';
import type { Messages } from '../src/catalogs/messageCatalog.ts';
import type { LanguageCode } from '../src/localization/languages.ts';
import { chooseFile, saveBackup } from './backupFiles.ts';
import { HOUSEHOLD_PASSPHRASE } from './household.ts';
import { wordingPattern } from './wordings.ts';

/** The translations that pages are looked at in. */
export const CATALOGS: Readonly<Record<string, Messages>> = {
  ar: ARABIC_CATALOG,
  fr: FRENCH_CATALOG,
} satisfies Record<Exclude<LanguageCode, 'en'>, Messages>;
/** Where the readers of each language live. */
export const LOCALES: Readonly<Record<LanguageCode, string>> = { en: 'en-IE', ar: 'ar-EG', fr: 'fr-FR' };

/** Somebody who looks at pages, in one language. */
export class Visitor {
  readonly page: Page;
  readonly language: string;

  constructor(page: Page, language: string) {
    this.page = page;
    this.language = language;
  }

  /** Presses what has this English text, in the visitor's language, in a dialog if one is open. */
  async press(english: string, role: 'button' | 'checkbox' | 'menuitemradio' = 'button'): Promise<void> {
    const dialog = this.page.locator('dialog').last();
    const top = (await dialog.count()) > 0 ? dialog : this.page;
    await top
      .getByRole(role, { name: this.named(english) })
      .first()
      .click();
  }

  async type(english: string, text: string): Promise<void> {
    await this.page.getByRole('textbox', { name: this.named(english) }).fill(text);
  }

  /** A placeholder stands for any words, and a counted text for any number. */
  named(english: string): RegExp {
    return new RegExp(wordingPattern(CATALOGS[this.language]?.[english] ?? english));
  }

  /** Closes whatever lies over the tabs. */
  async leave(): Promise<void> {
    const pages = this.page.locator('dialog, aside, section[inert]'); // a page that another one covers is inert
    for (let open = await pages.count(); open > 0; open = await pages.count()) {
      await this.page.keyboard.press('Escape');
      await this.page.waitForTimeout(100);
    }
  }

  async openTab(position: number): Promise<void> {
    await this.page.getByRole('tab').nth(position).click();
  }
}

interface ShownPage {
  readonly name: string;
  readonly open: (visitor: Visitor) => Promise<void>;
}

/** A page of the settings, by the rows that lead to it. */
function setting(name: string, ...rows: readonly string[]): ShownPage {
  return {
    name: `settings-${name}`,
    async open(visitor) {
      await visitor.openTab(3);
      for (const row of rows) await visitor.press(row);
    },
  };
}

async function newEntry(visitor: Visitor, type?: string): Promise<void> {
  await visitor.press('Add transaction');
  await visitor.type('Transaction amount', '48');
  if (!type) return;
  await visitor.press('More types');
  await visitor.press(type, 'menuitemradio');
}

async function newForeignEntry(visitor: Visitor): Promise<void> {
  await newEntry(visitor);
  await visitor.press('Change currency, currently {currency}');
  await visitor.type('Search code or currency', 'CHF');
  await visitor.page.getByText('CHF', { exact: true }).last().click();
}

/** Saves a backup and opens it again. */
async function openBackup(visitor: Visitor): Promise<void> {
  const file = await saveBackup(visitor.page, (english) => visitor.named(english));
  await chooseFile(visitor.page, visitor.named('Import'), file);
}

/** Opens the page of the cloud, with a vault that is backed up and synchronised there. */
async function openCloud(visitor: Visitor): Promise<void> {
  await setting('', 'Backup & restore', 'Backup & sync').open(visitor);
  const connect = visitor.page.getByRole('button', { name: visitor.named('Connect Google Drive') });
  if ((await connect.count()) === 0) return;
  await connect.click();
  await visitor.press('Back up now');
  await visitor.page.getByText(visitor.named('Encrypted Google Drive backup completed.')).waitFor();
  await visitor.press('Enable Google Drive sync');
  await visitor.page.getByText(visitor.named('Last synced: {date}')).waitFor();
}

/** A page behind that one, by the buttons that lead to it. */
function cloudPage(name: string, ...buttons: readonly string[]): ShownPage {
  return {
    name: `cloud-${name}`,
    async open(visitor) {
      await openCloud(visitor);
      for (const button of buttons) await visitor.press(button);
      await visitor.page.waitForTimeout(300);
    },
  };
}

/** Every page of the open vault. Each is opened from the wallet's tab. */
export const PAGES: readonly ShownPage[] = [
  { name: 'wallet', open: async () => undefined },
  {
    name: 'wallet-end',
    async open({ page }) {
      await page.getByRole('tabpanel').hover();
      await page.mouse.wheel(0, 900);
    },
  },
  { name: 'new-entry', open: (visitor) => visitor.press('Add transaction') },
  { name: 'new-transfer', open: (visitor) => newEntry(visitor, 'Transfer') },
  { name: 'new-correction', open: (visitor) => newEntry(visitor, 'Adjust balance') },
  {
    name: 'new-foreign-entry',
    async open(visitor) {
      await newForeignEntry(visitor);
      await visitor.type('Wallet amount ({currency})', '50.21');
      await visitor.press('Reuse this rate');
      await visitor.page.getByRole('alert').scrollIntoViewIfNeeded();
    },
  },
  {
    name: 'new-looked-up-rate',
    async open(visitor) {
      await newForeignEntry(visitor);
      await visitor.press('Find an estimate');
      await visitor.press('Load dated estimate');
      await visitor.page.getByRole('link').scrollIntoViewIfNeeded();
    },
  },
  {
    name: 'new-repeating-entry',
    async open(visitor) {
      await newEntry(visitor);
      await visitor.press('Make this repeat', 'checkbox');
      await visitor.page.getByRole('radiogroup').last().scrollIntoViewIfNeeded();
    },
  },
  {
    name: 'new-subscription',
    async open(visitor) {
      await newEntry(visitor);
      await visitor.press('Make this repeat', 'checkbox');
      await visitor.press('Choose a service name (optional)');
    },
  },
  {
    name: 'new-category',
    async open(visitor) {
      await newEntry(visitor);
      await visitor.press('New category');
    },
  },
  { name: 'entry', open: ({ page }) => page.getByText('Train to Basel').click() },
  {
    name: 'entry-edited',
    async open(visitor) {
      await visitor.page.getByText('Train to Basel').click();
      await visitor.press('Edit Transaction');
    },
  },
  { name: 'entry-due', open: ({ page }) => page.getByText('Piano lesson').first().click() },
  {
    name: 'entry-deletion',
    async open(visitor) {
      await visitor.page.getByText('Train to Basel').click();
      await visitor.press('Delete Transaction');
    },
  },
  { name: 'insights', open: (visitor) => visitor.openTab(1) },
  {
    name: 'insights-spending',
    async open(visitor) {
      await visitor.openTab(1);
      await visitor.page.getByRole('slider').last().scrollIntoViewIfNeeded();
      await visitor.page.mouse.wheel(0, 500);
    },
  },
  {
    name: 'insights-budgets',
    async open(visitor) {
      await visitor.openTab(1);
      await visitor.press('View all');
    },
  },
  {
    name: 'comparison',
    async open(visitor) {
      await visitor.openTab(1);
      await visitor.press('Compare with {month}');
    },
  },
  {
    name: 'comparison-dates',
    async open(visitor) {
      await visitor.openTab(1);
      await visitor.press('Compare with {month}');
      await visitor.press('Change comparison dates');
    },
  },
  { name: 'calendar', open: (visitor) => visitor.openTab(2) },
  {
    name: 'calendar-empty',
    async open(visitor) {
      await visitor.openTab(2);
      await visitor.page
        .getByText(/^(21|٢١)$/)
        .last()
        .click();
    },
  },
  { name: 'attention', open: (visitor) => visitor.press('Needs attention') },
  { name: 'balance', open: (visitor) => visitor.press('Open balance details') },
  {
    name: 'balance-check',
    async open(visitor) {
      await visitor.press('Open balance details');
      await visitor.press('Check recorded balance');
    },
  },
  { name: 'settings', open: (visitor) => visitor.openTab(3) },
  setting('budgets', 'Budgets'),
  setting('budget', 'Budgets', 'Children'),
  setting('new-budget', 'Budgets', 'Add a budget'),
  setting('recurring', 'Repeating transactions'),
  {
    name: 'settings-schedule',
    async open(visitor) {
      await setting('', 'Repeating transactions').open(visitor);
      await visitor.page.getByRole('group', { name: 'Newspaper' }).getByRole('button').nth(1).click();
      await visitor.page.waitForTimeout(300);
    },
  },
  {
    name: 'settings-schedule-removal',
    async open(visitor) {
      await setting('', 'Repeating transactions').open(visitor);
      await visitor.page.getByRole('group', { name: 'Newspaper' }).getByRole('button').last().click();
    },
  },
  {
    name: 'settings-deadlines',
    async open(visitor) {
      await setting('', 'Repeating transactions', 'Reminder settings').open(visitor);
      await visitor.page.waitForTimeout(300);
    },
  },
  setting('goals', 'Savings goals'),
  setting('goal', 'Savings goals', 'New kitchen'),
  setting('new-goal', 'Savings goals', 'Create savings goal'),
  setting('debts', 'Debts'),
  setting('debt', 'Debts', 'The neighbours'),
  setting('new-debt', 'Debts', 'Create debt'),
  setting('backup', 'Backup & restore'),
  {
    name: 'settings-import',
    async open(visitor) {
      await openBackup(visitor);
    },
  },
  {
    name: 'import-preview',
    async open(visitor) {
      await openBackup(visitor);
      await visitor.type('Backup passphrase', HOUSEHOLD_PASSPHRASE);
      await visitor.press('Review backup');
      await visitor.page.getByRole('radiogroup').getByRole('radio').nth(1).click();
      await visitor.page.waitForTimeout(300);
    },
  },
  setting('security', 'Security'),
  setting('auto-lock', 'Security', 'Auto-lock'),
  setting('new-passphrase', 'Security', 'Change passphrase'),
  {
    name: 'settings-new-phrase',
    async open(visitor) {
      await setting('', 'Security', 'Replace recovery phrase').open(visitor);
      await visitor.type('Current passphrase', HOUSEHOLD_PASSPHRASE);
      await visitor.press('Generate replacement recovery phrase');
      await visitor.page.getByRole('list').waitFor();
    },
  },
  setting('new-key', 'Security', 'Replace encryption key'),
  setting('privacy', 'Privacy & help'),
  setting('deletion', 'Delete all wallets on this device'),
  setting('rename', 'Household', 'Rename wallet'),
  setting('wallet', 'Household'),
  setting('currency', 'Household', 'Wallet currency'),
  setting('new-wallet', 'Household', 'Create wallet'),
  setting('switch', 'Household', 'Active wallet'),
  setting('categories', 'Household', 'Manage categories'),
  setting('category', 'Household', 'Manage categories', 'Groceries'),
  setting('category-merge', 'Household', 'Manage categories', 'Groceries', 'Merge into another category'),
  setting('rates', 'Household', 'Saved exchange rates'),
  {
    name: 'settings-new-rate',
    async open(visitor) {
      await setting('', 'Household', 'Saved exchange rates', 'Add an exchange rate').open(visitor);
      await visitor.page.getByRole('button', { name: 'CHF' }).click();
    },
  },
  {
    name: 'settings-share-wallet',
    async open(visitor) {
      await setting('', 'Household', 'Share this wallet').open(visitor);
      await visitor.type('Passphrase for this copy', 'marble otter');
      await visitor.type('Repeat the passphrase', 'marble otters');
    },
  },
  setting('delete-wallet', 'Household', 'Delete this wallet'),
  setting('appearance', 'Appearance & language'),
  setting('formats', 'Appearance & language', 'Language and formatting'),
  setting('formats-custom', 'Appearance & language', 'Language and formatting', 'Customize formats'),
  setting('region', 'Appearance & language', 'Language and formatting', 'Number and date region'),
  setting('cloud', 'Backup & restore', 'Backup & sync'),
  cloudPage('connected'),
  cloudPage('versions', 'Restore a backup', 'Load backup versions'),
  {
    name: 'cloud-version',
    async open(visitor) {
      await cloudPage('', 'Restore a backup', 'Load backup versions').open(visitor);
      await visitor.press('{size} MB');
    },
  },
  cloudPage('advanced', 'Advanced', 'Load backup versions'),
  // The last ones, because what they narrow the list to stays.
  {
    name: 'wallet-forecast',
    async open(visitor) {
      await visitor.press('Through month-end');
      await visitor.press('{count} planned');
    },
  },
  {
    name: 'wallet-by-amount',
    async open(visitor) {
      await visitor.press('Sort activity, {order}');
      await visitor.press('Highest amount', 'menuitemradio');
    },
  },
  { name: 'wallet-filters', open: (visitor) => visitor.press('Filter activity, {count} additional filters active') },
  {
    name: 'wallet-filtered',
    async open(visitor) {
      await visitor.press('Filter activity, {count} additional filters active');
      for (const option of ['Last week', 'Groceries', 'Eating out']) await visitor.press(option);
      await visitor.page.keyboard.press('Escape');
    },
  },
  {
    name: 'wallet-unfound',
    async open(visitor) {
      await visitor.page.getByRole('searchbox').fill('sailing');
      await visitor.page.getByRole('heading', { name: visitor.named('No matching entries') }).waitFor();
    },
  },
];

/** Of the vault that is made on the way through `SETUP`. */
export const SETUP_PASSPHRASE = 'marble otter quietly paints 7';

/** What a new device shows, one step after the other. */
export const SETUP: readonly ShownPage[] = [
  {
    name: 'setup-welcome',
    async open({ page }) {
      await page.getByRole('button').first().waitFor();
      await page.waitForLoadState('networkidle'); // its picture and icons
    },
  },
  { name: 'setup-restore', open: (visitor) => visitor.press('Restore my wallet') },
  {
    name: 'setup-google',
    async open(visitor) {
      await visitor.press('Restore from Google Drive');
      await visitor.press('Connect Google Drive');
      await visitor.page.getByRole('button', { name: visitor.named('Create a new wallet') }).waitFor();
      await visitor.page.mouse.move(0, 0); // a button that is pointed at is paler
    },
  },
  {
    name: 'setup-name',
    async open(visitor) {
      await visitor.press('Back');
      await visitor.press('Back');
      await visitor.press('Create a new wallet');
    },
  },
  { name: 'setup-everyday', open: (visitor) => visitor.press('Continue') },
  {
    name: 'setup-passphrase',
    async open(visitor) {
      await visitor.page.getByRole('textbox').fill('840');
      await visitor.press('Continue');
    },
  },
  {
    name: 'setup-phrase',
    async open(visitor) {
      for (const field of await visitor.page.locator('input').all()) await field.fill(SETUP_PASSPHRASE);
      await visitor.press('Create my wallet');
      await visitor.page.getByRole('list').waitFor();
    },
  },
  {
    name: 'setup-backup',
    async open(visitor) {
      const phrase = await visitor.page.getByRole('listitem').allInnerTexts();
      const words = phrase.map((line) => line.split('\n').at(-1) ?? '');
      for (const [place, position] of [3, 7, 11].entries()) {
        await visitor.page
          .locator('input')
          .nth(place)
          .fill(words[position - 1] ?? '');
      }
      await visitor.press('I saved it securely');
      await visitor.page.getByRole('button').nth(1).waitFor();
    },
  },
  {
    name: 'new-wallet',
    async open(visitor) {
      await visitor.press('Set up later');
      await visitor.page.getByRole('tab').first().waitFor();
    },
  },
  { name: 'new-insights', open: (visitor) => visitor.openTab(1) },
];
