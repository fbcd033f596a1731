import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { HOUSEHOLD_CLOCK, HOUSEHOLD_PASSPHRASE, moveHouseholdIn } from './household.ts';
import { addExpense, createVault, unlock } from './person.ts';
import { test } from './test.ts';

const amount = (page: Page) => page.getByLabel('Transaction amount');
const addButton = (page: Page) => page.getByRole('button', { name: 'Add transaction' }).first();

test('an editor closes with Escape and with the back button, and the focus is where it was', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await addButton(page).focus();
    await page.keyboard.press('Enter');
    await amount(page).fill('12.50');
    await leave();
    await amount(page).waitFor({ state: 'hidden' });
    await expect.poll(() => addButton(page).evaluate((button) => button === document.activeElement)).toBe(true);
  }
});

test('Enter saves an entry, and opens no new one while it is still held down', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await addButton(page).click();
  await amount(page).fill('12.50');
  await page.getByText('Groceries').click();
  await page.getByLabel('Transaction name').fill('Bread');
  await page.keyboard.down('Enter');
  await amount(page).waitFor({ state: 'hidden' });
  await expect.poll(() => addButton(page).evaluate((button) => button === document.activeElement)).toBe(true);
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await page.getByText('Bread').first().waitFor();
  expect(await amount(page).count()).toBe(0);
});

test('a key that is held down opens, closes and switches one thing, and the space bar chooses from a menu', async ({
  openDevice,
}) => {
  const { page } = await openDevice();
  await createVault(page);
  await addButton(page).click();
  const hold = async (key: string, until: Locator) => {
    await page.keyboard.down(key);
    await until.waitFor();
    await page.keyboard.down(key);
    await page.keyboard.up(key);
  };
  const menu = page.getByRole('button', { name: 'All categories' });
  const item = page.locator('[role="menuitemradio"]:focus');
  await menu.focus();
  await hold('Enter', item);
  expect(await item.count()).toBe(1);
  await hold('Escape', page.locator('[aria-label="All categories"]:focus'));
  expect(await amount(page).count()).toBe(1);
  await menu.press('Enter');
  await item.press('Space');
  await page.getByRole('button', { name: 'Groceries', pressed: true }).waitFor();
  const paid = page.getByRole('checkbox', { name: 'Already paid' });
  await paid.focus();
  await hold('Space', page.getByRole('button', { name: 'Save planned entry' }));
  expect(await paid.isChecked()).toBe(false);
});

test('the arrow keys lead from tab to tab, and the next stop is the add button', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  await createVault(page);
  await page.getByRole('tab', { name: 'Wallet' }).focus();
  await page.keyboard.press('ArrowUp');
  await page.getByRole('tab', { name: 'Settings', selected: true }).waitFor();
  await page.keyboard.press('Tab');
  expect(await addButton(page).evaluate((button) => button === document.activeElement)).toBe(true);
  await page.getByRole('button', { name: 'Lock now' }).click();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
});

test('the back button leads from any tab to the wallet, and not out of the open vault', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Wallet', selected: true }).waitFor();
  await page.getByText('Activity', { exact: true }).waitFor();

  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
  await page.goBack();
  await page.waitForURL('about:blank'); // where the page was before the app
});

test('the back button leads from a category’s entries to the insights that they were opened from', async ({
  openDevice,
}) => {
  const { page } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Bread', category: 'Groceries' });
  await page.getByRole('tab', { name: 'Insights' }).click();
  await page.getByRole('button', { name: /^Groceries/ }).click();
  await page.getByRole('button', { name: 'Remove Groceries filter' }).waitFor();
  await page.locator('h1:focus', { hasText: 'Everyday' }).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Insights', selected: true }).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Wallet', selected: true }).waitFor();
});

test.for([390, 1280])(
  'the back button closes what is shown, not a page of another tab (%i px)',
  async (width, { openDevice }) => {
    const { page } = await openDevice({ width });
    await createVault(page);
    const tab = (name: string) => page.getByRole('tab', { name });
    const security = page.getByRole('button', { name: 'Replace encryption key' });
    await tab('Settings').click();
    await page.getByRole('button', { name: /^Security/ }).click();
    await tab('Calendar').click();
    await page.goBack();
    await page.getByRole('tab', { name: 'Wallet', selected: true }).waitFor();
    await tab('Settings').click();
    await security.waitFor();
    await page.goBack();
    await security.waitFor({ state: 'hidden' });
    await page.getByRole('tab', { name: 'Settings', selected: true }).waitFor();
  },
);

test.for([
  [1280, 'Wallet'],
  [1280, 'Calendar'],
  [800, 'Wallet'],
] as const)(
  'the focus returns to the row of an entry that was edited from its details (%i px, %s)',
  async ([width, tab], { openDevice }) => {
    const { page } = await openDevice({ width });
    await createVault(page);
    await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
    await page.getByRole('tab', { name: tab }).click();
    const row = page.getByRole('button', { name: /^Lunch/ }).first();
    await row.focus();
    await page.keyboard.press('Enter');
    await page.getByRole('button', { name: 'Edit Transaction' }).click();
    await amount(page).press('Enter');
    await amount(page).waitFor({ state: 'hidden' });
    await expect.poll(() => row.evaluate((button) => button === document.activeElement)).toBe(true);
  },
);

test('the focus has a place when the button that opened the editor has gone', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).press('Enter');
  await page.getByRole('button', { name: 'Repeating transactions' }).press('Enter');
  await page.getByRole('button', { name: 'Add repeating transaction' }).press('Enter');
  await amount(page).press('Escape');
  await page.locator('h1:focus', { hasText: 'Wallets' }).waitFor();
});

test('a row stays under the hand while its details open and close beside the list', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 1280 });
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
  const row = page.getByRole('button', { name: /^Lunch/ }).first();
  const height = async () => (await row.boundingBox())?.y;
  const before = await height();
  const escapeBesideThem = async () => {
    await page.getByText('Private wallet').click();
    await page.keyboard.press('Escape');
  };
  const escapeInSearch = () => page.getByRole('searchbox').press('Escape');
  for (const close of [() => page.keyboard.press('Escape'), escapeBesideThem, escapeInSearch, () => page.goBack()]) {
    await row.click();
    await page.getByRole('heading', { name: 'Transaction details' }).waitFor();
    await expect.poll(height).toBe(before);
    await close();
    await page.getByRole('heading', { name: 'Transaction details' }).waitFor({ state: 'hidden' });
    await expect.poll(height).toBe(before);
  }
});

test('Escape leads out of a field by one page, and first ends the word that is composed there', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ width: 1280 });
  await createVault(page);
  // In Safari and Firefox only the app itself closes its pages on Escape.
  await page.evaluate(() => Reflect.deleteProperty(globalThis, 'CloseWatcher'));
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Manage categories' }).click();
  await page.getByRole('button', { name: 'New category' }).click();
  const name = page.getByLabel('Category name');
  const composed = { key: 'Escape', keyCode: 229 }; // as Safari tells it
  await name.dispatchEvent('keydown', composed);
  await name.press('Escape');
  await name.waitFor({ state: 'hidden' });
  await page.getByRole('heading', { name: 'Manage categories' }).waitFor();
});

test('the wallet stays at its top while a window changes its width', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 390, clock: HOUSEHOLD_CLOCK });
  await moveHouseholdIn(page);
  await unlock(page, HOUSEHOLD_PASSPHRASE);
  for (const width of [400, 420, 600, 390]) {
    await page.setViewportSize({ width, height: 844 });
    await page.waitForTimeout(100); // a row is moved back a frame later
  }
  const scrolled = () => page.locator('div').evaluateAll((all) => Math.max(...all.map(({ scrollTop }) => scrollTop)));
  expect(await scrolled()).toBe(0);
});

test.for([390, 1280])(
  'going back leads from the question before a deletion to the details, and on to the list (%i px)',
  async (width, { openDevice }) => {
    const { page } = await openDevice({ width });
    await createVault(page);
    await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
    const deletion = page.getByRole('button', { name: 'Delete Transaction', exact: true });
    for (const goBack of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
      await page
        .getByRole('button', { name: /^Lunch/ })
        .first()
        .click();
      await deletion.click();
      await page.getByText('Delete transaction?').waitFor();
      await goBack();
      await deletion.waitFor();
      await goBack();
      await deletion.waitFor({ state: 'hidden' });
    }
  },
);

test.for([390, 800, 1280])(
  'a page takes the focus when what had it goes: through a deletion and its undo (%i px)',
  async (width, { openDevice }) => {
    const { page } = await openDevice({ width });
    await createVault(page);
    await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
    const lunch = page.getByRole('button', { name: /^Lunch/ });
    const press = async (name: string) => {
      await page.getByRole('button', { name, exact: true }).focus();
      await page.keyboard.press('Enter');
    };
    const onPage = () => page.evaluate(() => document.activeElement !== document.body);
    await lunch.first().focus();
    await page.keyboard.press('Enter');
    await press('Delete Transaction');
    await page.getByText('Delete transaction?').waitFor();
    await expect.poll(onPage).toBe(true);
    await press('Delete transaction');
    await lunch.waitFor({ state: 'detached' });
    await expect.poll(onPage).toBe(true);
    await press('Undo');
    await page.locator('[role="button"]:focus', { hasText: 'Lunch' }).waitFor();
  },
);
