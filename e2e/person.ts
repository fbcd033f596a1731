import type { Locator, Page } from 'playwright';

/** What a person does, by the texts and labels that the pages show in English. */

export const PASSPHRASE = 'marble otter quietly paints 7 harbours';

/** One green point. */
export const PHOTO = {
  name: 'receipt.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** What can be pressed or filled in. */
export const CONTROLS = 'button, input, textarea, [role="radio"], [role="tab"], [role="link"]';

export interface NewVault {
  readonly walletName?: string;
  readonly balance?: string;
  readonly passphrase?: string;
  /** Called on every page of the way, before it is filled in. */
  readonly look?: (page: Page) => Promise<void>;
}

/** Goes from the welcome page to the open wallet and gives the recovery phrase. */
export async function createVault(page: Page, vault: NewVault = {}): Promise<string> {
  const { walletName = 'Everyday', balance = '100', passphrase = PASSPHRASE, look = async () => undefined } = vault;
  const arrive = async (control: Locator) => {
    await control.waitFor();
    await look(page);
  };
  const welcome = page.getByRole('button', { name: 'Create a new wallet' });
  await arrive(welcome);
  await welcome.click();

  await arrive(page.getByLabel('Wallet name'));
  await page.getByLabel('Wallet name').fill(walletName);
  await page.getByRole('button', { name: 'Continue' }).click();

  await arrive(page.getByLabel('Starting balance'));
  await page.getByLabel('Starting balance').fill(balance);
  await page.getByRole('button', { name: 'Continue' }).click();

  const confirmation = page.getByLabel('Confirm passphrase', { exact: true });
  await arrive(confirmation);
  await page.getByLabel('Passphrase', { exact: true }).fill(passphrase);
  await confirmation.fill(passphrase);
  const create = page.getByRole('button', { name: 'Create my wallet' });
  await create.click({ trial: true }); // waits until the passphrase is found strong enough
  await confirmation.fill(`${passphrase}.`);
  await page.getByRole('button', { name: 'Create my wallet', disabled: true }).waitFor();
  await confirmation.fill(passphrase);
  await create.click();

  await arrive(page.getByText('Save your recovery phrase'));
  const words = await recoveryWords(page);
  for (const position of [3, 7, 11]) {
    await page.getByLabel(`Word ${position}`, { exact: true }).fill(words[position - 1] ?? '');
  }
  await page.getByRole('button', { name: 'I saved it securely' }).click();

  const later = page.getByRole('button', { name: 'Set up later' });
  await arrive(later);
  await later.click();

  await arrive(page.getByText('Activity', { exact: true }));
  return words.join(' ');
}

/** The words as the page shows them, each below its number. */
export async function recoveryWords(page: Page): Promise<string[]> {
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

export async function openEditor(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Add transaction' }).first().click();
  await page.getByLabel('Transaction amount').waitFor();
}

/** What a control is called in the language of the page. */
export type Named = (english: string) => string | RegExp;

export interface Expense {
  readonly amount: string;
  readonly name: string;
  readonly category?: string;
  /** It comes again every month, and is recorded without a question. */
  readonly monthly?: boolean;
}

export async function addExpense(
  page: Page,
  { amount, name, category, monthly }: Expense,
  named: Named = (english) => english,
): Promise<void> {
  await page
    .getByRole('button', { name: named('Add transaction') })
    .first()
    .click();
  await page.getByLabel(named('Transaction amount')).fill(amount);
  await page.getByLabel(named('Transaction name')).fill(name);
  if (category) await chooseCategory(page, named(category), named('All categories'));
  if (monthly) {
    await page.getByRole('checkbox', { name: named('Make this repeat') }).click();
    await page.getByRole('radio', { name: named('Auto-log on due date') }).click();
  }
  await page.getByRole('button', { name: named('Save Transaction') }).click();
  await page.getByLabel(named('Transaction amount')).waitFor({ state: 'hidden' });
}

/** Recent categories stand on the page, the others in a menu. */
async function chooseCategory(page: Page, category: string | RegExp, menu: string | RegExp): Promise<void> {
  const recent = page.getByTestId('entry-categories').getByText(category, { exact: true });
  if ((await recent.count()) > 0) return recent.last().click();
  await page.getByText(menu).click();
  await page.getByRole('menuitemradio').getByText(category, { exact: true }).click();
}

/** Whether somebody sees the whole part without scrolling. */
export async function isInView(part: Locator): Promise<boolean> {
  const { y, height } = (await part.boundingBox()) ?? { y: Number.NaN, height: 0 };
  return y >= 0 && y + height <= (part.page().viewportSize()?.height ?? 0);
}

/** Whether nothing that floats over the page covers it. */
export function isOnTop(part: Locator): Promise<boolean> {
  return part.evaluate((node) => {
    const { x, y, width, height } = node.getBoundingClientRect();
    return node.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
}

/** Whether something covers what has the focus. */
export function isFocusCovered(page: Page): Promise<boolean> {
  return page.evaluate(() => {
    const focused = document.activeElement;
    if (!focused) return true;
    const { left, top, bottom } = focused.getBoundingClientRect();
    return [top + 2, bottom - 2].some((y) => !focused.contains(document.elementFromPoint(left + 12, y)));
  });
}
