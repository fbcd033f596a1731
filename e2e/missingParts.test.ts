import { setTimeout } from 'node:timers/promises';
import { expect } from 'vitest';
import { chooseFile, saveBackup } from './backupFiles.ts';
import { addExpense, createVault, openEditor, PASSPHRASE, unlock, unlockWithRecoveryPhrase } from './person.ts';
import { test } from './test.ts';

test.for(['argon2', 'unlocking', 'snapshotChecks'])(
  'a missing %s file is named, and asked for again',
  async (part, { openDevice }) => {
    const { page, context } = await openDevice();
    await createVault(page);
    const missing = new RegExp(`(${part}|UnlockedApp).*\\.js`);
    await context.route(missing, (route) => route.abort());
    await page.reload();

    await page.getByLabel('Vault passphrase', { exact: true }).fill(PASSPHRASE);
    await page.getByRole('button', { name: 'Unlock wallet' }).click();
    await page.getByText('Quonda could not load all of its files.').waitFor();

    await context.unroute(missing);
    await context.route(/UnlockedApp.*\.js/, (route) => route.abort());
    await page.getByRole('button', { name: 'Unlock wallet' }).click();
    await page.getByText('Could not show your wallet').waitFor();

    await context.unrouteAll();
    await page.getByRole('button', { name: 'Try again' }).click();
    await page.getByText('Activity', { exact: true }).waitFor();
  },
);

test('a slow connection brings all that the gate shows before what lies behind it', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  const steps: string[] = [];
  page.on('request', (request) => steps.push(/UnlockedApp/.exec(request.url())?.[0] ?? 'other'));
  await context.route(/welcome.*\.svg/, async (route) => {
    await setTimeout(500);
    steps.push('picture');
    await route.continue();
  });
  await page.reload();
  await expect.poll(() => steps.filter((step) => step !== 'other')).toContain('UnlockedApp');
  expect(steps.slice(0, steps.indexOf('UnlockedApp'))).toContain('picture');
  expect(steps.slice(steps.indexOf('UnlockedApp'))).not.toContain('picture');
});

test('a gate that has been loaded opens the vault while the server is away', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await createVault(page);
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  await unlock(page);
});

test('a backup whose preview is missing is not passed over in silence', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await createVault(page);
  const file = await saveBackup(page);
  await context.route(/ImportPreview.*\.js/, (route) => route.abort());
  await chooseFile(page, 'Import', file);
  await page.getByLabel('Backup passphrase').fill(PASSPHRASE);
  await page.getByRole('button', { name: 'Review backup' }).click();
  await page.getByText('Quonda could not load all of its files.').waitFor();

  await context.unrouteAll();
  await page.getByRole('button', { name: 'Review backup' }).click();
  await page.getByText('Backup authenticated').waitFor();
});

test('a language whose texts do not come is not taken for chosen', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await createVault(page);
  await context.route(/\/ar-.*\.js/, (route) => route.abort());
  await page.getByRole('tab', { name: 'Settings' }).press('Enter');
  for (const name of ['Appearance & language', 'Language and formatting', 'App language']) {
    await page.getByRole('button', { name }).last().press('Enter');
  }
  await page.getByRole('radio', { name: 'العربية' }).click();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await page.getByText('Quonda could not load all of its files.').waitFor();

  await context.unrouteAll();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await page.getByText('لغة التطبيق').first().waitFor();
});

test('a vault that has lost its head is kept, and called damaged', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
  await page.evaluate(async () => {
    const opening = indexedDB.open('quonda');
    await new Promise((resolve) => (opening.onsuccess = resolve));
    const change = opening.result.transaction('encrypted-vault', 'readwrite');
    change.objectStore('encrypted-vault').delete('quonda.vault.head.v2');
    await new Promise((resolve) => (change.oncomplete = resolve));
    opening.result.close();
  });
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).fill(PASSPHRASE);
  await page.getByRole('button', { name: 'Unlock wallet' }).click();
  await expect
    .poll(() => page.getByRole('alert').first().textContent())
    .toContain('The vault on this device is damaged');
});

test('a browser that forbids what passphrases need says so, and still knows the recovery phrase', async ({
  openDevice,
}) => {
  const { page } = await openDevice();
  const phrase = await createVault(page);
  await page.addInitScript(() => Reflect.deleteProperty(window, 'WebAssembly'));
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).fill(PASSPHRASE);
  await page.getByRole('button', { name: 'Unlock wallet' }).click();
  await page.getByText('This browser cannot open the vault with a passphrase').waitFor();
  await unlockWithRecoveryPhrase(page, phrase);
});

test('an editor saves by keyboard and closes in a browser without the latest features', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate(() => {
    Reflect.deleteProperty(HTMLElement.prototype, 'showPopover');
    Reflect.deleteProperty(Element.prototype, 'checkVisibility');
  });
  await openEditor(page);
  await page.getByLabel('Transaction amount').fill('12.50');
  await page.getByLabel('Transaction name').fill('Lunch');
  await page.getByTestId('entry-categories').getByRole('button').first().click();
  await page.keyboard.press('Control+Enter');
  await page.getByText('$87.50').first().waitFor();
  await expect.poll(() => page.locator('dialog').count()).toBe(0);
});

test.for(['nothing', 'an error'])(
  'a page that gets %s to draw with still opens the wallet',
  async (given, { openDevice }) => {
    const { page } = await openDevice();
    await page.addInitScript((answer) => {
      HTMLCanvasElement.prototype.getContext = () => {
        if (answer === 'an error') throw new Error('refused');
        return null;
      };
    }, given);
    await page.reload();
    await createVault(page);
    await page.getByText('Wallet balance').waitFor();
  },
);
