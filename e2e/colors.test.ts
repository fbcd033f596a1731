import { expect } from 'vitest';
import { createVault, openEditor } from './person.ts';
import { test } from './test.ts';

test('what is chosen shows without colours', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.emulateMedia({ forcedColors: 'active' });
  const fills = (chosen: string) =>
    page
      .locator(chosen)
      .evaluateAll((controls) => [...new Set(controls.map((control) => getComputedStyle(control).backgroundColor))]);
  expect(await fills('[aria-selected="true"]')).not.toEqual(await fills('[aria-selected="false"]'));
  await openEditor(page);
  await page.getByText('Groceries').click();
  for (const state of ['aria-checked', 'aria-pressed']) {
    const chosen = await fills(`dialog [${state}="true"]:not([role="checkbox"])`);
    expect(chosen).toHaveLength(1);
    expect(await fills(`dialog [${state}="false"]`)).not.toContain(chosen[0]);
  }
  const marks = (checked: boolean) => fills(`[role="checkbox"][aria-checked="${checked}"] > [aria-hidden]`);
  expect(await marks(true)).not.toEqual(await marks(false));
});

test('a page turns dark and light as a whole, also while its window changes', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  const left = (colors: readonly string[]) =>
    page.locator('*').evaluateAll((parts, fills) => {
      // Small marks on a green ground stay white.
      return parts.filter((part) => part.clientWidth > 100 && fills.includes(getComputedStyle(part).backgroundColor))
        .length;
    }, colors);
  const ofOther = { dark: ['rgb(255, 255, 255)'], light: ['rgb(0, 0, 0)', 'rgb(28, 28, 30)'] };
  for (const colorScheme of ['dark', 'light', 'dark', 'light', 'dark', 'light'] as const) {
    const resizing = await page.evaluate(() =>
      Number(setInterval(() => visualViewport?.dispatchEvent(new Event('resize')))),
    );
    await page.emulateMedia({ colorScheme });
    await page.evaluate(clearInterval, resizing);
    await expect.poll(() => left(ofOther[colorScheme])).toBe(0);
  }
});
