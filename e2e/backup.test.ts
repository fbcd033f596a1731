import type { Page } from 'playwright';
import { expect } from 'vitest';
import { chooseFile, saveBackup } from './backupFiles.ts';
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

test('an entry that was deleted since comes back from the backup, when its owner says so', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  const file = await saveBackup(page);
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await button(page, /^Lunch/).click();
  await button(page, 'Delete Transaction').click();
  await button(page, 'Delete Transaction').last().click();
  await page.getByText('Transaction deleted').first().waitFor();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await openPreview(page, file);
  await page.getByRole('radio', { name: 'Merge with this wallet' }).click();
  await button(page, 'Choose a version for each difference').waitFor();
  await page.getByRole('radio', { name: /In the backup/ }).click();
  await page.getByText('Recorded balance after merge: $87.50').waitFor();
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
