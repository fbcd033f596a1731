import type { Page } from 'playwright';
import { expect } from 'vitest';
import { chooseFile, choosePlaces, openBackup, saveBackup } from './backupFiles.ts';
import { addExpense, createVault, PASSPHRASE } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** From the settings' page of backups to the preview of this one. */
async function openPreview(page: Page, file: string): Promise<void> {
  await chooseFile(page, 'Import', file);
  await page.getByLabel('Backup passphrase').fill(PASSPHRASE);
  await button(page, 'Review backup').click();
  await page.getByText('Backup authenticated').waitFor();
}

/** In the settings. */
async function limitGroceries(page: Page, opener: string | RegExp, limit: string): Promise<void> {
  await button(page, /^Budgets/).click();
  await button(page, opener).click();
  if (opener === 'Add a budget') await page.getByRole('radio', { name: 'Groceries' }).click();
  await page.getByLabel('Budget limit for Groceries in USD').fill(limit);
  await page.keyboard.press('Enter');
  await page.getByText(`$${limit}.00`, { exact: true }).waitFor();
  await page.keyboard.press('Escape');
}

test('what was changed since comes back from the backup, when its owner says so', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  await addExpense(page, { amount: '10', name: 'Music', category: 'Subscriptions', monthly: true });
  await page.getByRole('tab', { name: 'Settings' }).click();
  await limitGroceries(page, 'Add a budget', '60');
  const file = await saveBackup(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await limitGroceries(page, /^Groceries/, '80');
  await button(page, /^Repeating transactions/).click();
  await page.getByRole('switch', { name: 'Pause Music' }).click();
  await page.getByRole('switch', { name: 'Resume Music' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await button(page, /^Lunch/).click();
  await button(page, 'Delete Transaction').click();
  await button(page, 'Delete Transaction').last().click();
  await page.getByText('Transaction deleted').first().waitFor();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, /^Backup & restore/).click();
  await chooseFile(page, 'Import', file);
  await page.getByLabel('Backup passphrase').fill(PASSPHRASE);
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  expect(await page.getByLabel('Backup passphrase').inputValue()).toBe(''); // whoever comes next could read it
  await page.keyboard.press('Escape');
  await chooseFile(page, 'Import', file);
  await openBackup(page);
  await page.getByText('Backup authenticated').waitFor();
  await page.getByRole('radio', { name: 'Merge with this wallet' }).click();
  await button(page, 'Choose a version for each difference').waitFor();
  for (const version of await page.getByRole('radio', { name: /In the backup/ }).all()) await version.click();
  await page.getByText('Reviewed 3 of 3').waitFor();
  await page.getByRole('radio', { name: 'Add separate wallets' }).click();
  await page.getByRole('radio', { name: 'Merge with this wallet' }).click();
  await page.getByText('Recorded balance after merge: $77.50').waitFor();
  await button(page, 'Merge entries into current wallet').click();
  await page.getByText('Backup preview').waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await button(page, /^Lunch/).waitFor();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await openPreview(page, file);
  await page.getByRole('radio', { name: 'Replace current wallet' }).click();
  await button(page, 'Review replacement').click();
  await button(page, 'Replace current wallet').click();
  await page.getByText('Backup preview').waitFor({ state: 'detached' });
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('a page that stays open for days tells how old the backup is by then', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2026-03-20T12:00Z' });
  await createVault(page);
  await choosePlaces(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, /^Backup & restore/).click();
  const rowBelow = () => button(page, /^Backup & sync/).boundingBox();
  const placeBefore = await rowBelow();
  await page.evaluate(() => {
    const { arrayBuffer } = Blob.prototype;
    Blob.prototype.arrayBuffer = async () => {
      Blob.prototype.arrayBuffer = arrayBuffer;
      throw new DOMException('Still in the cloud', 'NotReadableError');
    };
  });
  await chooseFile(page, 'Import', import.meta.filename);
  const failure = page.getByText('This file could not be read.');
  await failure.waitFor();
  expect(await rowBelow()).toEqual(placeBefore);
  await button(page, 'Save backup file').click();
  await failure.waitFor({ state: 'detached' });
  await page.getByText('File: last backup today').last().waitFor();
  await page.getByText('Encrypted backup saved.').waitFor();
  await page.getByText('No changes since a confirmed backup of all wallets.').waitFor();
  expect(await rowBelow()).toEqual(placeBefore);
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  const lastBackup = page.getByText(/^Last confirmed file backup: Mar 20 2026/);
  await lastBackup.waitFor(); // the news is over with the visit
  expect(await rowBelow()).toEqual(placeBefore);
  await button(page, 'Save backup file').click();
  await lastBackup.waitFor({ state: 'detached' });
  await button(page, /^Backup & sync/).click();
  await page.keyboard.press('Escape');
  await lastBackup.waitFor();
  for (const [day, age] of [
    ['2026-03-21', 'yesterday'],
    ['2026-03-24', '4 days ago'],
  ]) {
    await page.clock.setSystemTime(`${day}T12:00Z`);
    await page.clock.runFor('01:00');
    await page.getByText(`File: last backup ${age}`).last().waitFor();
  }

  await page.getByRole('tab', { name: 'Wallet' }).click();
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
  await page.clock.setSystemTime('2026-03-30T12:00Z');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.clock.runFor('01:00');
  await page.getByText('Changes since then are not backed up.').last().waitFor();
  const placeBelowWarning = await rowBelow();
  await button(page, 'Save backup file').click();
  await page.getByText('Encrypted backup saved.').waitFor();
  expect(await rowBelow()).toEqual(placeBelowWarning);
});
