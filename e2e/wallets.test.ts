import type { Page } from 'playwright';
import { expect } from 'vitest';
import { importModule } from './appModule.ts';
import { chooseFile, pressForFile } from './backupFiles.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { createVault, PASSPHRASE, unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** The focus is on the wallet's name, which a screen reader reads out. */
const hearWallet = (page: Page, name: string) => page.locator('h1:focus', { hasText: name }).waitFor();

/** Opens one of the sheets that change wallets. */
async function openSheet(page: Page, walletName: string, sheet: RegExp): Promise<void> {
  await tab(page, 'Settings').click();
  await button(page, new RegExp(`^${walletName}`)).click();
  await button(page, sheet).click();
}

test('categories with a year of entries behind them are renamed, merged and removed', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await openSheet(page, 'Household', /^Manage categories/);

  await button(page, 'Groceries').click();
  await page.getByLabel('Category name').fill('Food');
  await button(page, 'Save category').click();

  await button(page, 'New category').click();
  await page.getByLabel('Category name').fill('Groceries');
  await button(page, 'Save category').click();
  await page.getByText('Another category used to have this name. Choose a different one.').waitFor();
  await page.keyboard.press('ControlOrMeta+A'); // the focus is on the name
  await page.keyboard.type('Garden\n');
  await button(page, 'Garden').waitFor();

  await button(page, 'Health').click();
  await button(page, 'Merge into another category').click();
  await page.getByRole('radio', { name: 'Food' }).click();
  await button(page, 'Confirm category merge').click();

  await button(page, 'Fees').click();
  await button(page, 'Remove unused category').click();
  await button(page, 'Confirm category removal').click();
  await button(page, 'Fees').waitFor({ state: 'detached' });

  await page.reload();
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  for (const name of ['Bakery', 'Pharmacy']) {
    await page.getByRole('searchbox').fill(name);
    await button(page, new RegExp(`^${name}`))
      .first()
      .click();
    await page.getByText('Food', { exact: true }).last().waitFor();
    await page.keyboard.press('Escape');
  }
});

test('a rate that is chosen from the list of currencies has a page with a title, and Enter saves it', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await openSheet(page, 'Household', /^Saved exchange rates/);
  await button(page, 'Add an exchange rate').click();
  await button(page, /CHF$/).click();
  await page.getByRole('heading', { name: 'CHF → EUR' }).waitFor();
  await page.keyboard.type('a lot\n');
  await page.getByText('Enter a valid decimal number.').waitFor();
  expect(await page.getByLabel('Exchange rate', { exact: true }).getAttribute('aria-invalid')).toBe('true');
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type('0.94\n');
  await button(page, /^1 CHF = 0.94 EUR/).waitFor();
});

test('an unused wallet changes its currency, and a second one is added and left again', async ({ openDevice }) => {
  const { page } = await openDevice();
  const module = await importModule<typeof import('./emptyWallet.browser.ts')>(page, 'e2e/emptyWallet.browser.ts');
  await module.evaluate(({ moveIn }) => moveIn());
  await page.goto('/');
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await hearWallet(page, 'Everyday');

  await openSheet(page, 'Everyday', /^Wallet currency/);
  await button(page, /^Wallet currency/).click();
  await page.getByRole('textbox', { name: 'Search code or currency' }).fill('francs');
  await page.getByRole('status').getByText('No matches').waitFor();
  await page.getByRole('textbox', { name: 'Search code or currency' }).fill('CHF');
  await button(page, /CHF$/).click();
  await button(page, 'Change currency').click();
  await page.getByText('CHF 0.00').first().waitFor();

  await openSheet(page, 'Everyday', /^Create wallet/);
  await page.getByLabel('New wallet name').fill('Travel');
  await page.keyboard.press('Enter');
  await page.getByText(/^Enter the starting balance/).waitFor(); // and the focus is there
  await page.keyboard.type('250\n');
  await page.getByText('CHF 250.00').first().waitFor();
  await hearWallet(page, 'Travel');

  await openSheet(page, 'Travel', /^Active wallet/);
  await page.getByRole('radio', { name: 'Everyday (CHF)' }).click();
  await button(page, /^Switch to/).click();
  await page.getByText('CHF 0.00').first().waitFor();
  await hearWallet(page, 'Everyday');

  await openSheet(page, 'Everyday', /^Rename wallet/);
  await page.getByRole('button', { name: 'Save wallet name', disabled: true }).waitFor();
  await page.getByLabel('Wallet name', { exact: true }).fill('Household');
  await page.getByLabel('Wallet name', { exact: true }).press('Enter');
  await tab(page, 'Wallet').click();
  await page.getByText('Household').first().waitFor();
});

test('a copy of one wallet is given away, and stands beside the wallet of whoever opens it', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await openSheet(page, 'Household', /^Share this wallet/);
  const repeated = page.getByLabel('Repeat the passphrase', { exact: true });
  const place = await repeated.boundingBox();
  await page.getByLabel('Passphrase for this copy', { exact: true }).fill(PASSPHRASE);
  await page.getByText('Strong').waitFor();
  expect(await repeated.boundingBox()).toEqual(place);
  await repeated.fill(`${PASSPHRASE} `);
  await page.getByText('Passphrases do not match.').waitFor();
  await repeated.fill(PASSPHRASE);
  const file = await pressForFile(page, 'Share encrypted copy');
  await page.getByText('Share a wallet copy').waitFor({ state: 'detached' });

  const friend = (await openDevice({ clock: HOUSEHOLD_CLOCK })).page;
  await createVault(friend, { passphrase: HOUSEHOLD_PASSPHRASE });
  await tab(friend, 'Settings').click();
  await button(friend, /^Backup & restore/).click();
  await chooseFile(friend, 'Import', file);
  await friend.getByLabel('Backup passphrase').fill(PASSPHRASE);
  await button(friend, 'Review backup').click();
  await friend.getByRole('radio', { name: 'Add separate wallets' }).click();
  await button(friend, 'Add as a separate wallet').click();
  await friend.getByText('Backup preview').waitFor({ state: 'detached' });
  await openSheet(friend, 'Household', /^Active wallet/);
  await friend.getByRole('radio', { name: /^Everyday/ }).waitFor();
});

test('a wallet is deleted, and the last one only with everything else', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await page.evaluate(() => Object.assign(window, { showSaveFilePicker: undefined }));
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  await openSheet(page, 'Household', /^Delete this wallet/);
  await page.getByLabel('Current passphrase', { exact: true }).press('Enter');
  await page.getByText('Enter the passphrase.').waitFor();
  await page.getByLabel('Current passphrase', { exact: true }).fill('not the passphrase');
  await page.keyboard.press('Enter');
  await page.getByText('Review and confirm this deletion.').waitFor();
  await page.getByRole('checkbox').click();
  await button(page, 'Permanently delete this wallet').click();
  await page.getByText('The passphrase is incorrect.').waitFor();
  await page.getByLabel('Current passphrase', { exact: true }).fill(HOUSEHOLD_PASSPHRASE);
  await button(page, 'Permanently delete this wallet').click();
  await page.getByText('Household').first().waitFor({ state: 'detached' });
  await hearWallet(page, 'Holidays');

  await openSheet(page, 'Holidays', /^Delete this wallet/);
  await button(page, 'Delete all wallets on this device').last().click();
  await page.getByText(/^Type DELETE/).waitFor();
  await button(page, 'Back').click();
  await button(page, /^Rename wallet/).waitFor();
  await button(page, /^Delete this wallet/).click();
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Save a backup first').click()]);
  expect(file.suggestedFilename()).toMatch(/\.quonda$/);
  await page.getByText('Encrypted backup', { exact: true }).waitFor();
});
