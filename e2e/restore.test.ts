import { readFileSync, writeFileSync } from 'node:fs';
import type { JSHandle, Page } from 'playwright';
import { expect } from 'vitest';
import type { VaultSnapshot } from '../src/ledger/types.ts';
import { importModule } from './appModule.ts';
import { chooseFile, restore, saveBackup } from './backupFiles.ts';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { addExpense, createVault, unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** The browser forgets everything that the app has stored. */
async function loseEverything(page: Page): Promise<void> {
  const { origin } = new URL(page.url());
  const session = await page.context().newCDPSession(page);
  await page.goto('about:blank');
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await page.goto('/');
}

type Reader = JSHandle<typeof import('./readBackup.browser.ts')>;

async function contentsOf(reader: Reader, file: string): Promise<VaultSnapshot> {
  const bytes = readFileSync(file).toString('base64');
  const contents = await reader.evaluate(({ contentsOf }, { bytes, passphrase }) => contentsOf(bytes, passphrase), {
    bytes,
    passphrase: HOUSEHOLD_PASSPHRASE,
  });
  return JSON.parse(contents);
}

test('a household that has lost its device finds everything in its backup', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  const saved = await saveBackup(page);
  await loseEverything(page);
  await restore(page, saved, HOUSEHOLD_PASSPHRASE);
  const savedAgain = await saveBackup(page);

  const { page: elsewhere } = await openDevice();
  const reader: Reader = await importModule(elsewhere, 'e2e/readBackup.browser.ts');
  const { savedAt, ...contents } = await contentsOf(reader, saved);
  expect(await contentsOf(reader, savedAgain)).toEqual({ ...contents, savedAt: expect.not.stringMatching(savedAt) });
});

test('the recovery phrase opens a backup whose passphrase is forgotten', async ({ openDevice }) => {
  const { page } = await openDevice();
  const phrase = await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  const saved = await saveBackup(page);
  await loseEverything(page);
  await restore(page, saved, phrase, true);
  await button(page, /^Lunch/).waitFor();
});

test('a file that is no whole backup is refused with one sentence', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  const saved = await saveBackup(page);
  const bytes = readFileSync(saved);
  const refuse = async (broken: Uint8Array, sentence: string) => {
    writeFileSync(saved, broken);
    await chooseFile(page, 'Import', saved);
    await page.getByText(sentence).waitFor();
  };
  await refuse(bytes.subarray(0, bytes.length - 40), 'This backup is incomplete or damaged.');
  await refuse(Buffer.from('%PDF-1.7'), 'This is not a supported Quonda backup.');
});
