import type { Locator } from 'playwright';
import { expect } from 'vitest';
import { createVault, isFocusCovered, isInView, openEditor } from './person.ts';
import { test } from './test.ts';

test.for([
  { width: 390, height: 664 },
  { width: 375, height: 553 },
  { width: 360, height: 664 },
])("a phone's browser shows what the first pages are about, on $width by $height", async (size, { openDevice }) => {
  const { page } = await openDevice(size);
  const isSeen = (part: Locator, edge: 'top' | 'bottom') =>
    part.evaluate((shown, edge) => {
      const { left, width, ...edges } = shown.getBoundingClientRect().toJSON();
      return shown.contains(document.elementFromPoint(left + width / 2, edges[edge] + (edge === 'top' ? 3 : -3)));
    }, edge);
  await createVault(page, {
    async look() {
      const slogan = page.getByRole('heading', { name: 'Your money stays yours.' });
      const name = page.getByLabel('Wallet name');
      const whyNot = page.getByText('Use at least 12 characters');
      const warning = page.getByText(/^Quonda cannot recover/);
      for (const part of [slogan, name, whyNot]) {
        if (await part.count()) expect(await isSeen(part, 'bottom')).toBe(true);
      }
      if (await warning.count()) expect(await isSeen(warning, 'top')).toBe(true);
      if (await name.count()) {
        await name.focus();
        await page.keyboard.type('Household');
        expect(await name.inputValue()).toBe('Household');
      }
    },
  });
});

test('a phone on its side shows both ways to a wallet', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 844, height: 390 });
  for (const name of ['Create a new wallet', 'Restore my wallet']) {
    const way = page.getByRole('button', { name });
    await way.waitFor();
    expect(await isInView(way)).toBe(true);
  }
});

test('the keyboard leads to nothing under the deck', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 310 });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).focus();
  await page.keyboard.press('Enter');
  for (let row = 0; row < 6; row += 1) {
    await page.keyboard.press('Tab');
    expect(await isFocusCovered(page)).toBe(false);
  }
});

test('the end of a settings pane scrolls clear of the deck', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 820, height: 600 });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Privacy/ }).click();
  await page.mouse.move(600, 300);
  await page.mouse.wheel(0, 9999);
  const end = page.locator('[data-testid^="settings-section"] [dir="auto"]').last();
  const deck = await page.getByRole('button', { name: 'Add transaction' }).boundingBox();
  const foot = async () => {
    const { y, height } = (await end.boundingBox()) ?? { y: Number.NaN, height: 0 };
    return y + height;
  };
  await expect.poll(foot).toBeLessThan(deck?.y ?? 0);
});

test('a long name pushes nothing off the page, and a large balance is not crossed out', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page, { walletName: 'Gemeinschaftskonto', balance: '12345.67' });
  const edges = async (part: Locator) => {
    const { x, width } = (await part.boundingBox()) ?? { x: 0, width: 0 };
    return { left: x, right: x + width };
  };
  const curve = page.getByRole('tabpanel').locator('svg');
  for (const width of [320, 360, 430]) {
    await page.setViewportSize({ width, height: 844 });
    const bell = page.getByRole('button', { name: 'Needs attention' });
    await expect.poll(async () => (await edges(bell)).right <= width).toBe(true);
    const balance = await edges(page.getByText('$12,345.67').first());
    await expect.poll(async () => (await curve.count()) === 0 || (await edges(curve)).left >= balance.right).toBe(true);
  }
  expect(await curve.count()).toBe(1);
});

test('a window can change while somebody types', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await openEditor(page);
  const name = page.getByLabel('Transaction name');
  await name.fill('Bread');
  for (const width of [1280, 390]) {
    await page.setViewportSize({ width, height: 844 });
    const besideOthers = async () => ((await page.getByTestId('entry-save').boundingBox())?.x ?? 0) > 390;
    await expect.poll(besideOthers).toBe(width > 390);
    expect(await name.inputValue()).toBe('Bread');
    expect(await name.evaluate((field) => field === document.activeElement)).toBe(true);
  }
});
