import type { Page } from 'playwright';
import { expect } from 'vitest';
import { ENLARGED, LAPTOP_AT_400 } from './device.ts';
import { addExpense, createVault, isInView, isOnTop, openEditor } from './person.ts';
import { test } from './test.ts';

test('an enlarged page cuts nothing off', async ({ openDevice }) => {
  const { page } = await openDevice(ENLARGED);
  const look = async () => {
    const cut = await page.locator('h1, h2, h3, [dir="auto"]').evaluateAll((texts) =>
      texts
        .filter(
          (text) =>
            text.checkVisibility() && !text.closest('[inert], [aria-hidden="true"], [aria-label="Choose date"]'),
        )
        .filter((text) => {
          const { left, right } = text.getBoundingClientRect();
          return text.scrollWidth > text.clientWidth + 1 || left < 0 || right > innerWidth;
        })
        .map((text) => text.textContent),
    );
    expect(cut).toEqual([]);
  };
  await createVault(page, { look });
  await openEditor(page);
  await look();
  await page.keyboard.press('Escape');
  await addExpense(page, { amount: '12', name: 'Music', category: 'Groceries', monthly: true });
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Repeating transactions/ }).click();
  await look();
  await page.getByRole('button', { name: 'Edit schedule' }).click();
  await page.getByText('Choose date').first().waitFor();
  await look();
});

test('the bar of colors has room in an enlarged page', async ({ openDevice }) => {
  const { page } = await openDevice(ENLARGED);
  await createVault(page);
  await openEditor(page);
  await page.getByRole('button', { name: 'New category' }).click();
  const bar = page.getByRole('slider', { name: 'Pick any color' });
  expect((await bar.boundingBox())?.width).toBeGreaterThan(90);
});

/** Whether neither the tabs nor a header lie at this height. */
const isFree = (page: Page, y: number) =>
  page.evaluate((y) => !document.elementFromPoint(170, y)?.closest('nav, h1'), y);

test("a laptop's page at 400 % has its whole window for what it shows", async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.setViewportSize(LAPTOP_AT_400);
  const wallet = page.getByRole('tab', { name: 'Wallet' });
  await page.mouse.move(170, 60);
  await page.mouse.wheel(0, 120);
  const balance = page.getByText('$100.00').first();
  await expect
    .poll(async () => (await isInView(balance)) && (await isFree(page, 5)) && (await isFree(page, 155)))
    .toBe(true);

  await wallet.focus(); // the keyboard brings the tabs back, ...
  await expect.poll(() => isFree(page, 130)).toBe(false);
  await page.mouse.wheel(0, 10);
  await expect.poll(() => isFree(page, 130)).toBe(true);
  await page.mouse.wheel(0, -999); // ... and so does the top of the page
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('heading', { name: 'Calendar' }).waitFor();

  await wallet.click();
  await page.getByRole('searchbox').fill('Lunch');
  await page.setViewportSize({ width: 341, height: 640 });
  await expect.poll(() => page.getByRole('searchbox').inputValue()).toBe('Lunch');
});

test('the keyboard leads from entry to entry at 400 %, and nothing comes to lie over them', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  for (const name of ['Bread', 'Coffee']) await addExpense(page, { amount: '3', name, category: 'Groceries' });
  await page.setViewportSize(LAPTOP_AT_400);
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('radiogroup', { name: 'Choose date' }).getByRole('radio', { checked: true }).press('Tab');
  const focusedRow = (name: string) => page.locator(`[aria-label^="${name}"]:focus`);
  await focusedRow('Coffee').waitFor(); // more than a window further down
  await page.keyboard.press('Enter');
  await expect.poll(() => isInView(page.getByRole('button', { name: 'Edit Transaction' }))).toBe(true);
  await page.keyboard.press('Escape');
  await focusedRow('Coffee').waitFor();
  expect(await isFree(page, 130)).toBe(true); // the tabs stay away with the top of the page

  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Delete Transaction', exact: true }).press('Enter');
  await page.getByRole('button', { name: 'Delete transaction', exact: true }).press('Enter');
  const undo = page.getByRole('button', { name: 'Undo' });
  await undo.waitFor();
  await page.getByRole('tabpanel').locator(':focus').press('Tab');
  await focusedRow('Bread').waitFor();
  expect(await isOnTop(focusedRow('Bread'))).toBe(true);
  await undo.press('Enter');
  await focusedRow('Coffee').waitFor();
});

test('filters, settings and explanations scroll to their end at 400 %', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.setViewportSize(LAPTOP_AT_400);
  await page.getByRole('button', { name: /^Filter activity/ }).click();
  await page.getByText('Time range').waitFor();
  expect(await isInView(page.getByRole('button', { name: 'Show results' }))).toBe(false); // but below the choices

  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Security/ }).click();
  await page.getByRole('button', { name: 'Change passphrase' }).hover();
  await page.mouse.wheel(0, 9999);
  const last = page.getByRole('button', { name: 'Replace encryption key' });
  await expect.poll(() => isOnTop(last)).toBe(true); // and not scrolled away, for tabs that have gone themselves
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: /^Backup & restore/ }).click();
  await page.getByRole('button', { name: 'About Backup details' }).click();
  const endOfHelp = async () => {
    await page.keyboard.press('End'); // again, since its heading takes the focus once it has slid in
    return page.getByText(/^Backups stay encrypted/).evaluate((text) => text.getBoundingClientRect().bottom);
  };
  await expect.poll(endOfHelp).toBeLessThan(LAPTOP_AT_400.height);
});
