import type { Page } from 'playwright';
import { expect } from 'vitest';
import { createVault } from './person.ts';
import { test } from './test.ts';

/** From the next load on, as in Firefox: a page changes the clipboard only for somebody who has pressed something. */
const askForPresses = (page: Page) =>
  page.addInitScript(() => {
    const { clipboard } = navigator;
    const write = clipboard.writeText.bind(clipboard);
    let pressed = false;
    window.addEventListener('pointerdown', () => (pressed = true), { capture: true });
    clipboard.writeText = (text) => (pressed ? write(text) : Promise.reject(new Error('Nobody pressed anything.')));
  });

test('a copied recovery phrase leaves the clipboard, whatever becomes of its page', async ({ openDevice }) => {
  const { page, context } = await openDevice({ clock: '2026-03-31T12:00Z' });
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  const look = async () => {
    const copy = page.getByRole('button', { name: 'Copy phrase' });
    if (!(await copy.isVisible())) return;
    await context.grantPermissions(['clipboard-read']);
    await copy.click();
    await page.getByText('Could not copy. Write the words down instead.').waitFor();
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await copy.click();
    await page.getByRole('button', { name: 'Phrase copied' }).waitFor();
  };
  const phrase = await createVault(page, { look });
  await askForPresses(page);
  await page.reload();
  await page.getByRole('button', { name: 'Unlock wallet' }).waitFor();
  await page.clock.fastForward('02:00');
  expect(await clipboard()).toBe(phrase);
  await page.mouse.click(5, 5);
  await expect.poll(clipboard).toBe('');
});

test('a browser that translates pages leaves the recovery phrase as it is', async ({ openDevice }) => {
  const { page } = await openDevice();
  const translated: boolean[] = [];
  const look = async () => {
    const words = await page.getByRole('listitem').all();
    translated.push(
      ...(await Promise.all(words.map((word) => word.evaluate((card) => (card as HTMLElement).translate)))),
    );
  };
  await createVault(page, { look });
  expect(translated).toEqual(Array(12).fill(false));
});
