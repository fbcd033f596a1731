import { globSync, lstatSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright';
import { expect, inject, test } from 'vitest';
import { findBrowser } from '../scripts/browser.ts';
import { createVault, PASSPHRASE } from './person.ts';
import { holdsSecret } from './storedData.ts';

// A browser writes down what stands in its tabs, to have it again after a crash.
test('what is typed reaches no file of the browser', async ({ onTestFinished }) => {
  const profile = mkdtempSync(join(tmpdir(), 'browser-'));
  onTestFinished(() => rmSync(profile, { recursive: true }));
  const context = await chromium.launchPersistentContext(profile, { executablePath: findBrowser(), locale: 'en-US' });
  onTestFinished(() => context.close());
  const page = context.pages()[0] ?? (await context.newPage());
  await page.goto(inject('appUrl'));

  const phrase = await createVault(page, { walletName: 'Household purse', balance: '98765.43', look: expectNoMemory });
  await page.getByRole('button', { name: 'Add transaction' }).first().click();
  await page.getByLabel('Transaction amount').fill('54321.09');
  await page.getByLabel('Transaction name').fill('Lunch by the harbour');
  await page.getByLabel('Transaction note').fill('With the whole choir');
  await expectNoMemory(page);

  await page.getByLabel('Transaction note').evaluate((note) => note.after(document.createElement('textarea')));
  await page.locator('textarea').last().fill('an ordinary field');
  await expect.poll(() => holdsSecret(filesOf(profile), 'an ordinary field'), { timeout: 20_000 }).toBe(true);
  await context.close();
  const files = filesOf(profile);
  const typed = [
    'Household purse',
    '98765.43',
    PASSPHRASE,
    phrase,
    '54321.09',
    'Lunch by the harbour',
    'With the whole',
  ];
  expect(typed.filter((text) => holdsSecret(files, text))).toEqual([]);
});

function filesOf(folder: string): Buffer {
  const paths = globSync('**/*', { cwd: folder }).map((name) => join(folder, name));
  return Buffer.concat(paths.filter((path) => lstatSync(path).isFile()).map((path) => readFileSync(path)));
}

async function expectNoMemory(page: Page): Promise<void> {
  expect(await page.locator('[autocomplete="on"]').count()).toBe(0);
}
