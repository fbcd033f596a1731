import type { Page } from 'playwright';
import { expect } from 'vitest';
import { accessibilityIssues } from './accessibilityIssues.ts';
import { createVault, openEditor, PASSPHRASE, recoveryWords } from './person.ts';
import { test } from './test.ts';

test.for(['light', 'dark'] as const)(
  'the way to the first expense is open to everybody, in %s colours',
  async (colorScheme, { openDevice }) => {
    const { page } = await openDevice({ colorScheme });
    await createVault(page, { look: expectNoIssue });

    await openEditor(page);
    await expectNoIssue(page);

    await page.reload();
    await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
    await expectNoIssue(page);
  },
);

test('at the first start, Enter says what is missing or wrong', async ({ openDevice }) => {
  const { page } = await openDevice();
  const enter = async (label: string, typed: string, answer?: string) => {
    await page.getByLabel(label, { exact: true }).fill(typed);
    await page.keyboard.press('Enter');
    if (answer) await page.getByRole('alert').getByText(answer).waitFor();
  };
  await page.getByRole('button', { name: 'Create a new wallet' }).click();
  await enter('Wallet name', ' ', 'Enter a wallet name.');
  await enter('Wallet name', 'Everyday');
  await enter('Starting balance', '', 'Enter a valid starting balance in this currency.');
  await enter('Starting balance', '100');
  await enter('Passphrase', 'marble', 'Use at least 12 characters');
  await enter('Passphrase', PASSPHRASE, 'Passphrases do not match.');
  await page.getByLabel('Confirm passphrase', { exact: true }).fill('marble');
  const message = await page.getByRole('alert').getByText('Passphrases do not match.').elementHandle();
  await page.keyboard.press('Enter'); // a screen reader reads only a new one
  await expect.poll(() => message?.evaluate(({ isConnected }) => isConnected)).toBe(false);
  await enter('Confirm passphrase', PASSPHRASE);

  await page.getByText('Save your recovery phrase').waitFor();
  const words = await recoveryWords(page);
  await page.getByLabel('Word 3', { exact: true }).fill(words[2] ?? '');
  await page.getByLabel('Word 7', { exact: true }).fill(words[6] ?? '');
  await enter('Word 11', 'another', 'Check the requested words against the phrase you saved.');
  expect(await page.locator('[aria-invalid="true"]').getAttribute('aria-label')).toBe('Word 11');
  await enter('Word 11', words[10] ?? '');
  await page.getByRole('button', { name: 'Set up later' }).waitFor();
});

async function expectNoIssue(page: Page): Promise<void> {
  expect(await accessibilityIssues(page)).toEqual([]);
}
