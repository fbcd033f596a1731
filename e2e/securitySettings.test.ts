import type { Page } from 'playwright';
import { expect } from 'vitest';
import { createVault, PASSPHRASE, recoveryWords, unlock, unlockWithRecoveryPhrase } from './person.ts';
import { storedData } from './storedData.ts';
import { test } from './test.ts';

const NEW_PASSPHRASE = 'seven copper kettles sing 4 winter';
const LAST_PASSPHRASE = 'a violin rests under 9 plum trees';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).press('Enter');
const type = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);

async function openSecurity(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).press('Enter');
  await press(page, /^Security/);
}

async function typeNewPassphrase(page: Page, next: string): Promise<void> {
  await type(page, 'New passphrase', next);
  await type(page, 'Confirm new passphrase', next);
  await page.getByText('Strong', { exact: true }).waitFor();
}

/** Types the words that the page asks for, and gives the whole phrase. */
async function confirmWords(page: Page): Promise<string> {
  await page.getByLabel('Recovery word 3').waitFor();
  const words = await recoveryWords(page);
  for (const position of [3, 7, 11]) {
    await type(page, `Recovery word ${position}`, ` ${words[position - 1]?.toUpperCase()} `);
  }
  await page.getByLabel('Recovery word 11').press('Enter');
  return words.join(' ');
}

async function expectRefused(page: Page, passphrase: string): Promise<void> {
  await type(page, 'Vault passphrase', passphrase);
  await press(page, 'Unlock wallet');
  await page.getByText(/^Could not unlock/).waitFor();
}

test('each new way into the vault takes the place of the old one', async ({ openDevice }) => {
  const { page } = await openDevice();
  const firstPhrase = await createVault(page);

  await openSecurity(page);
  await press(page, 'Change passphrase');
  await type(page, 'Current passphrase', 'not the passphrase');
  await typeNewPassphrase(page, NEW_PASSPHRASE);
  await press(page, 'Change passphrase');
  await page.getByText('The current passphrase is incorrect.').waitFor();
  expect(await page.getByLabel('Current passphrase').getAttribute('aria-invalid')).toBe('true');
  await page.setViewportSize({ width: 1280, height: 844 }); // with the settings' list beside the pages
  await page.setViewportSize({ width: 390, height: 844 });
  expect(await page.getByLabel('New passphrase', { exact: true }).inputValue()).toBe(NEW_PASSPHRASE);
  await type(page, 'Current passphrase', PASSPHRASE);
  await page.getByLabel('Current passphrase').press('Enter');
  await page.getByText('Passphrase changed. Your recovery phrase still works.').waitFor();

  await press(page, 'Replace recovery phrase');
  await type(page, 'Current passphrase', NEW_PASSPHRASE);
  await press(page, 'Generate replacement recovery phrase');
  const secondPhrase = await confirmWords(page);
  await page.getByText(/^Recovery phrase replaced/).waitFor();

  await page.reload();
  await expectRefused(page, PASSPHRASE);
  await unlock(page, NEW_PASSPHRASE);
  await page.reload();
  await page.getByText('Forgot passphrase?').click();
  await type(page, 'Recovery phrase', firstPhrase);
  await press(page, 'Unlock wallet');
  await page.getByText(/^Could not unlock/).waitFor();
  await page.reload();
  await unlockWithRecoveryPhrase(page, secondPhrase);

  await openSecurity(page);
  await press(page, 'Change passphrase');
  await press(page, 'Forgot passphrase?');
  await type(page, 'Recovery phrase', secondPhrase);
  await typeNewPassphrase(page, PASSPHRASE);
  await press(page, 'Change passphrase');
  await page.getByText('Passphrase changed. Your recovery phrase still works.').waitFor();

  await press(page, 'Replace encryption key');
  await type(page, 'Current passphrase', PASSPHRASE);
  await typeNewPassphrase(page, LAST_PASSPHRASE);
  await press(page, 'Generate new key and recovery phrase');
  const lastPhrase = await confirmWords(page);
  await page.getByText(/^Encryption key changed/).waitFor();
  expect(await page.locator('[aria-invalid]').count()).toBe(0); // it is no mistake
  await expectRefused(page, NEW_PASSPHRASE);
  await unlock(page, LAST_PASSPHRASE);
  await page.reload();
  await unlockWithRecoveryPhrase(page, lastPhrase);
});

test('deleting everything forgets a passphrase typed for it, and leaves the settings of the device', async ({
  openDevice,
}) => {
  const device = await openDevice({ width: 1280 });
  const { page } = device;
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).press('Enter');
  const leave = [() => press(page, /^Security/), () => page.getByRole('tab', { name: 'Wallet' }).press('Enter')];
  for (const goElsewhere of leave) {
    await press(page, 'Delete all wallets on this device');
    await type(page, 'Current passphrase', PASSPHRASE);
    await goElsewhere();
    await page.getByRole('tab', { name: 'Settings' }).press('Enter');
    await press(page, 'Delete all wallets on this device');
    expect(await page.getByLabel('Current passphrase').inputValue()).toBe('');
  }
  await type(page, 'Type DELETE to confirm', ' delete ');
  await page.getByLabel('Type DELETE to confirm').press('Enter');
  await page.getByText('Enter the passphrase.').waitFor();
  await type(page, 'Current passphrase', 'not the passphrase');
  await press(page, 'Permanently delete all local wallets');
  await page.getByText('The passphrase is incorrect.').waitFor();
  await type(page, 'Current passphrase', PASSPHRASE);
  await page.getByLabel('Type DELETE to confirm').press('Enter');
  await page.locator('h1:focus', { hasText: 'Your money stays yours.' }).waitFor();

  const items = (await storedData(device)).toString('latin1').match(/quonda\.[a-z.-]+\.v/g);
  expect(items).toEqual(['quonda.device-settings.v', 'quonda.language.v']);
  await page.reload();
  await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
});
