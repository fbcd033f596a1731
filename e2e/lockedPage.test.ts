import type { Page } from 'playwright';
import { expect } from 'vitest';
import { importModule } from './appModule.ts';
import { heapOf, noteArrays } from './heap.ts';
import { createVault, openEditor, PASSPHRASE, unlock } from './person.ts';
import { holdsSecret } from './storedData.ts';
import { test } from './test.ts';

const EXPENSE = 'Lunch by the harbour';
/** The browser takes seconds to write down its memory, and many of them while other tests run. */
const SLOW = { timeout: 240_000 };
const POLL = { timeout: 100_000 };

/** The names of the secrets that the page's memory holds. */
async function remembered(page: Page, secrets: Readonly<Record<string, string | Buffer>>): Promise<string[]> {
  const heap = await heapOf(page);
  return Object.keys(secrets).filter((name) => holdsSecret(heap, secrets[name] ?? ''));
}

async function lock(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Lock now' }).click();
  await page.getByRole('button', { name: 'Unlock wallet' }).waitFor();
}

/** Goes to another window in the middle of an entry, which locks the vault. */
async function leaveEditor(page: Page): Promise<void> {
  await openEditor(page);
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await page.getByRole('button', { name: 'Unlock wallet' }).waitFor();
}

test('a page that was locked has forgotten how its vault was made', SLOW, async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  const secrets = { passphrase: PASSPHRASE, walletName: 'Household purse' };
  const look = async () => {
    if (!(await page.getByText('Save your recovery phrase').isVisible())) return;
    expect(await remembered(page, secrets)).toEqual(Object.keys(secrets));
  };
  const phrase = await createVault(page, { walletName: secrets.walletName, look });
  await lock(page);
  await expect.poll(() => remembered(page, { ...secrets, phrase }), POLL).toEqual([]);
});

test('a page that was locked holds neither the key nor what it opens', SLOW, async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  await noteArrays(page);
  const module = await importModule<typeof import('./openVault.browser.ts')>(page, 'e2e/openVault.browser.ts');
  const { passphrase, phrase, dataKey } = await module.evaluate(
    ({ openVault }, expense) => openVault(expense),
    EXPENSE,
  );
  const secrets = { phrase, dataKey: Buffer.from(dataKey), expense: EXPENSE };
  expect(await remembered(page, secrets)).toEqual(Object.keys(secrets));
  await module.evaluate(({ lockVault }) => lockVault());
  expect(await remembered(page, secrets)).toEqual([]);

  await page.goto('/');
  await unlock(page, passphrase);
  // The hook that `useElementLayout` replaces keeps a closed page only now and then, so it is looked for by its own word.
  const leak = '__reactLayoutHandler';
  expect(await remembered(page, { ...secrets, leak })).toEqual(['dataKey', 'expense']);
  await leaveEditor(page);
  await expect.poll(() => remembered(page, { ...secrets, passphrase }), POLL).toEqual([]);
});
