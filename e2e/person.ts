import type { Page } from 'playwright';

/** What a person does, by the texts and labels that the pages show in English. */

export const PASSPHRASE = 'marble otter quietly paints 7 harbours';

export interface NewVault {
  readonly walletName?: string;
  readonly balance?: string;
  readonly passphrase?: string;
}

/** Goes from the welcome page to the open wallet and gives the recovery phrase. */
export async function createVault(page: Page, vault: NewVault = {}): Promise<string> {
  await page.getByRole('button', { name: 'Create a new wallet' }).click();
  await page.getByLabel('Wallet name').fill(vault.walletName ?? 'Everyday');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('Starting balance').fill(vault.balance ?? '100');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('Passphrase', { exact: true }).fill(vault.passphrase ?? PASSPHRASE);
  await page.getByLabel('Confirm passphrase', { exact: true }).fill(vault.passphrase ?? PASSPHRASE);
  await page.getByRole('button', { name: 'Create my wallet' }).click();
  const words = await recoveryWords(page);
  for (const position of [3, 7, 11]) {
    await page.getByLabel(`Word ${position}`, { exact: true }).fill(words[position - 1] ?? '');
  }
  await page.getByRole('button', { name: 'I saved it securely' }).click();
  await page.getByText('Activity', { exact: true }).waitFor();
  return words.join(' ');
}

/** The words as the page shows them, each below its number. */
async function recoveryWords(page: Page): Promise<string[]> {
  await page.getByText('Save your recovery phrase').waitFor();
  const text = await page.locator('body').innerText();
  return Array.from(text.matchAll(/^\d+\n([a-z]+)$/gm), ([, word]) => word ?? '');
}

export async function unlock(page: Page, passphrase = PASSPHRASE): Promise<void> {
  await page.getByLabel('Vault passphrase', { exact: true }).fill(passphrase);
  await page.getByRole('button', { name: 'Unlock wallet' }).click();
  await page.getByText('Activity', { exact: true }).waitFor();
}

export async function unlockWithRecoveryPhrase(page: Page, phrase: string): Promise<void> {
  await page.getByText('Forgot passphrase?').click();
  await page.getByLabel('Recovery phrase', { exact: true }).fill(phrase);
  await page.getByRole('button', { name: 'Unlock wallet' }).click();
  await page.getByText('Activity', { exact: true }).waitFor();
}

export interface Expense {
  readonly amount: string;
  readonly name: string;
  readonly category?: string;
}

export async function addExpense(page: Page, { amount, name, category }: Expense): Promise<void> {
  await page.getByRole('button', { name: 'Add transaction' }).first().click();
  await page.getByLabel('Transaction amount').fill(amount);
  await page.getByLabel('Transaction name').fill(name);
  if (category) await chooseCategory(page, category);
  await page.getByRole('button', { name: 'Save Transaction' }).click();
  await page.getByLabel('Transaction amount').waitFor({ state: 'hidden' });
}

/** Recent categories stand on the page, the others in a menu. */
async function chooseCategory(page: Page, category: string): Promise<void> {
  const recent = page.getByTestId('entry-categories').getByText(category, { exact: true });
  if ((await recent.count()) === 0) await page.getByText('All categories').click();
  await page.getByText(category, { exact: true }).last().click();
}
