import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { addExpense, createVault, isInView, unlock } from './person.ts';
import { test } from './test.ts';

const CONTROLS = 'button, input, textarea, [role="radio"], [role="tab"], [role="link"]';
/** What a phone's window has left when its page is enlarged to twice the size. */
const ENLARGED = { width: 195, height: 422 };
const LAPTOP_AT_400 = { width: 341, height: 160 };

/** Whether nothing that floats over the page covers it. */
const isOnTop = (part: Locator) =>
  part.evaluate((node) => {
    const { x, y, width, height } = node.getBoundingClientRect();
    return node.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });

const openEditor = async (page: Page) => {
  await page.getByRole('button', { name: 'Add transaction' }).first().click();
  await page.getByLabel('Transaction amount').waitFor();
};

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

test('nothing moves when a message comes', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page, {
    async look() {
      const balance = page.getByLabel('Starting balance');
      const confirmation = page.getByLabel('Confirm passphrase', { exact: true });
      const copy = page.getByRole('button', { name: 'Copy phrase' });
      if (await balance.count()) await expectStill(page, () => balance.fill('a lot'), 'Enter a valid starting');
      if (await confirmation.count()) await expectStill(page, () => confirmation.fill('otter'), 'do not match');
      if (await copy.count()) await expectStill(page, () => copy.click(), /clipboard|could not copy/i);
    },
  });
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Security/ }).click();
  await page.getByRole('button', { name: 'Change passphrase' }).click();
  const confirmation = page.getByLabel('Confirm new passphrase', { exact: true });
  await expectStill(page, () => confirmation.fill('otter'), 'do not match');

  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).fill('not the passphrase');
  await expectStill(page, () => page.keyboard.press('Enter'), 'Could not unlock.');
  await page.getByLabel('Vault passphrase', { exact: true }).fill('not this one either');
  const unlock = page.getByRole('button', { name: 'Unlock wallet' });
  await unlock.press('Enter');
  await page.getByText('Could not unlock.').waitFor();
  expect(await unlock.evaluate((button) => button === document.activeElement)).toBe(true);
});

async function expectStill(page: Page, provoke: () => Promise<void>, message: string | RegExp): Promise<void> {
  const places = () =>
    page.locator(CONTROLS).evaluateAll((controls) =>
      controls.map((control) => {
        const { x, y } = control.getBoundingClientRect();
        return `${control.getAttribute('aria-label')} ${x} ${y}`.replace('Phrase copied', 'Copy phrase');
      }),
    );
  const before = await places();
  await provoke();
  await page.getByText(message).waitFor();
  expect(await places()).toEqual(before);
}

test('a notice moves nothing that can be pressed, and waits while something else floats in its place', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: '2026-01-05T12:00Z' });
  await createVault(page);
  await addExpense(page, { amount: '700', name: 'Rent', category: 'Groceries', monthly: true });
  const add = page.getByRole('button', { name: 'Add transaction' }).first();
  const notice = page.getByRole('button', { name: 'Dismiss notice' });
  const undo = page.getByRole('button', { name: 'Undo' });
  const introduction = page.getByRole('button', { name: 'Dismiss introduction' });
  const place = await add.boundingBox();
  const expectAboveDeck = async (part: Locator) => {
    await part.waitFor();
    const { y, height } = (await part.boundingBox()) ?? { y: Number.NaN, height: 0 };
    expect(y + height).toBeLessThan(place?.y ?? 0);
    expect(await add.boundingBox()).toEqual(place);
  };
  await page.clock.setSystemTime('2026-02-06T12:00Z');
  await page.reload();
  await unlock(page);
  await expectAboveDeck(notice);

  await page.getByRole('button', { name: /^Rent/ }).click();
  await page.getByRole('button', { name: 'Delete Transaction', exact: true }).click();
  await page.getByRole('button', { name: 'Delete only this entry' }).click();
  await expectAboveDeck(undo);
  expect(await notice.count()).toBe(0);
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.clock.fastForward('00:10');
  await expectAboveDeck(notice);
  expect(await introduction.count()).toBe(0);
  await notice.click();
  await expectAboveDeck(introduction);
});

test('changes without a backup are told on every visit, beside the wallet and over what stands there', async ({
  openDevice,
}) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: /^Backup & restore/ }).click();
  await page.getByRole('switch', { name: 'Remind me to back up changes' }).click();
  await page.getByRole('switch', { name: 'Remind me to back up changes', checked: true }).waitFor();
  const request = page.getByText('Save a backup of your latest changes.');
  const balance = page.getByRole('button', { name: 'Open balance details' });
  for (const _visit of ['first', 'second']) {
    await page.reload();
    await unlock(page);
    const place = await balance.boundingBox();
    await request.waitFor();
    expect(await balance.boundingBox()).toEqual(place);
  }
  await page.setViewportSize({ width: ENLARGED.width, height: 250 });
  await expect.poll(async () => (await request.boundingBox())?.y).toBeGreaterThan(0);

  await page.setViewportSize(LAPTOP_AT_400);
  const filters = page.getByRole('button', { name: /^Filter activity/ });
  await expect.poll(() => isOnTop(filters)).toBe(false);
  const showsFocus = async (control: Locator) => {
    await control.focus();
    return isOnTop(control);
  };
  for (const control of [filters, balance]) await expect.poll(() => showsFocus(control)).toBe(true);
  await page.mouse.move(170, 40);
  await page.mouse.wheel(0, -999);
  await expect.poll(() => isOnTop(request)).toBe(true);
  for (const _turn of ['to the end of the notice', 'on']) await page.mouse.wheel(0, 120);
  await expect.poll(() => isOnTop(request)).toBe(false);
  await page.mouse.wheel(0, -999);
  await page.getByRole('tab', { name: 'Insights' }).click();
  await request.waitFor({ state: 'hidden' });
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('button', { name: 'Review backup' }).click();
  await page.getByRole('button', { name: 'Save backup file' }).waitFor();
});

test('a message leads to the field that it is about', async ({ openDevice }) => {
  const { page } = await openDevice(ENLARGED);
  await createVault(page);
  await openEditor(page);
  const name = page.getByLabel('Transaction name');
  for (const [field, typed] of [
    [name, 'Bread'],
    [page.getByLabel('Transaction amount'), '2.40'],
  ] as const) {
    await page.getByTestId('entry-save').click();
    await expect.poll(() => field.getAttribute('aria-invalid')).toBe('true');
    expect(await hidden(page)).toBe(false);
    await field.fill(typed);
    expect(await field.getAttribute('aria-invalid')).toBeNull();
  }
  await page.getByTestId('entry-save').click();
  await page.getByText('Choose a category.').waitFor();
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('Category');
  expect(await hidden(page)).toBe(false);
});

/** Whether something covers what has the focus. */
function hidden(page: Page): Promise<boolean> {
  return page.evaluate(() => {
    const focused = document.activeElement;
    if (!focused) return true;
    const { left, top, bottom } = focused.getBoundingClientRect();
    return [top + 2, bottom - 2].some((y) => !focused.contains(document.elementFromPoint(left + 12, y)));
  });
}

test('the keyboard leads to nothing under the deck', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 310 });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).focus();
  await page.keyboard.press('Enter');
  for (let row = 0; row < 6; row += 1) {
    await page.keyboard.press('Tab');
    expect(await hidden(page)).toBe(false);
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

test('a finger has 44 points for every control', async ({ openDevice }) => {
  const { page } = await openDevice({ height: 1200 });
  const look = async () => {
    const missed = () =>
      page.locator(CONTROLS).evaluateAll((controls, all) => {
        const isHit = (x: number, y: number) => document.elementFromPoint(x, y)?.closest(all) !== null;
        const reachable = document.querySelector('dialog') ?? document;
        return controls
          .filter((control) => reachable.contains(control) && control.checkVisibility())
          .filter((control) => !control.closest('[inert], :disabled, [aria-disabled="true"]'))
          .filter((control) => {
            const { left, top, width, height } = control.getBoundingClientRect();
            const [x, y] = [left + width / 2, top + height / 2];
            return !isHit(x, y - 21) || !isHit(x, y + 21);
          })
          .map((control) => control.getAttribute('aria-label') ?? control.textContent);
      }, CONTROLS);
    await expect.poll(missed).toEqual([]);
  };
  await createVault(page, { look });
  await openEditor(page);
  await look();
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
  await look();
});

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

test("a laptop's page at 400 % has its whole window for what it shows", async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.setViewportSize(LAPTOP_AT_400);
  const wallet = page.getByRole('tab', { name: 'Wallet' });
  const isFree = (y: number) => page.evaluate((y) => !document.elementFromPoint(170, y)?.closest('nav, h1'), y);
  await page.mouse.move(170, 60);
  await page.mouse.wheel(0, 120);
  const balance = page.getByText('$100.00').first();
  await expect.poll(async () => (await isInView(balance)) && (await isFree(5)) && (await isFree(155))).toBe(true);

  await wallet.focus(); // the keyboard brings the tabs back, ...
  await expect.poll(() => isFree(130)).toBe(false);
  await page.mouse.wheel(0, 10);
  await expect.poll(() => isFree(130)).toBe(true);
  await page.mouse.wheel(0, -999); // ... and so does the top of the page
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('heading', { name: 'Calendar' }).waitFor();

  await wallet.click();
  await page.getByRole('searchbox').fill('Lunch');
  await page.setViewportSize({ width: 341, height: 640 });
  await expect.poll(() => page.getByRole('searchbox').inputValue()).toBe('Lunch');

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
  expect(await isFree(130)).toBe(true); // the tabs stay away with the top of the page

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

  await wallet.press('Enter');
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

test('an editor slides in and out, and leaves nothing behind', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const movements = await page.evaluateHandle(() => {
    const durations: string[] = [];
    document.addEventListener('animationstart', ({ target }) =>
      durations.push(getComputedStyle(target as Element).animationDuration),
    );
    return durations;
  });
  await openEditor(page);
  await expect.poll(() => movements.jsonValue()).toEqual(['0.24s']);
  await page.keyboard.press('Escape');
  await expect.poll(() => movements.jsonValue()).toEqual(['0.24s', '0.24s']);
  await expect.poll(() => page.locator('dialog').count()).toBe(0);
});

test('an editor saves by keyboard and closes in a browser without the latest features', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate(() => {
    Reflect.deleteProperty(HTMLElement.prototype, 'showPopover');
    Reflect.deleteProperty(Element.prototype, 'checkVisibility');
  });
  await openEditor(page);
  await page.getByLabel('Transaction amount').fill('12.50');
  await page.getByLabel('Transaction name').fill('Lunch');
  await page.getByTestId('entry-categories').getByRole('button').first().click();
  await page.keyboard.press('Control+Enter');
  await page.getByText('$87.50').first().waitFor();
  await expect.poll(() => page.locator('dialog').count()).toBe(0);
});

test('a double tap on the add button changes nothing in the editor that it opens', async ({ openDevice }) => {
  const { page } = await openDevice({ width: 360 });
  await createVault(page);
  await page.getByRole('button', { name: 'Add transaction' }).first().dblclick();
  const paid = page.getByRole('checkbox', { name: 'Already paid' });
  expect(await paid.getAttribute('aria-checked')).toBe('true');
  await paid.click();
  await page.getByRole('button', { name: 'Save planned entry' }).waitFor();
});

/** A thumb that taps on a control, or so many points below its top. */
async function thumbOn(control: Locator) {
  await control.waitFor();
  const { x, y, width, height } = (await control.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const finger = await control.page().context().newCDPSession(control.page());
  const start = Date.now() / 1000;
  // The browser is told when: a busy machine would make a slow thumb slower still.
  const tapAfter = async (seconds: number, below = height / 2) => {
    const timestamp = start + seconds;
    const touchPoints = [{ x: x + width / 2, y: y + below }];
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp });
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp: timestamp + 0.05 });
  };
  return { tapAfter, x, height };
}

test('a slow double tap presses nothing on the page that it opens', async ({ openDevice, site }) => {
  const { page } = await openDevice({ touch: true, site });
  const { tapAfter, height } = await thumbOn(page.getByRole('button', { name: 'Restore my wallet' }));
  await tapAfter(0, height + 15); // misses it, which keeps nobody from pressing it at once
  await tapAfter(0.4, height - 4);
  const fromGoogle = page.getByRole('button', { name: 'Restore from Google Drive' });
  await fromGoogle.waitFor();
  await tapAfter(0.9, height - 4); // longer than what a browser takes for a double tap
  await page.waitForTimeout(800);
  expect(await fromGoogle.isVisible()).toBe(true);
  await fromGoogle.tap(); // a press of its own
  await fromGoogle.waitFor({ state: 'hidden' });
});

test('somebody who goes from day to day taps again and again where the next one comes', async ({ openDevice }) => {
  const { page } = await openDevice({ touch: true });
  await createVault(page);
  await page.getByRole('tab', { name: 'Calendar' }).tap();
  const days = page.getByRole('radiogroup', { name: 'Choose date' }).getByRole('radio');
  const today = Math.floor((await days.count()) / 2);
  const { tapAfter, x } = await thumbOn(days.nth(today + 1));
  for (const steps of [1, 2, 3]) {
    const day = days.nth(today + steps);
    await expect.poll(async () => (await day.boundingBox())?.x).toBe(x);
    await tapAfter(steps * 0.4);
    await expect.poll(() => day.isChecked()).toBe(true);
  }
});

test('somebody who goes back from page after page taps again and again in one place', async ({ openDevice }) => {
  const { page } = await openDevice({ touch: true });
  await createVault(page);
  await page.getByRole('tab', { name: 'Settings' }).tap();
  for (const name of ['Everyday', 'Manage categories']) await page.getByRole('button', { name }).tap();
  await page.getByRole('heading', { name: 'Manage categories' }).waitFor();
  const { tapAfter } = await thumbOn(page.getByRole('button', { name: 'Back' }));
  for (const [taps, name] of ['Wallets', 'Settings'].entries()) {
    await tapAfter(taps * 0.4);
    await page.getByRole('heading', { name, level: 1 }).waitFor();
  }
});

test('a menu that a long press has opened stays when the finger is lifted', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await createVault(page);
  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Groceries' });
  const row = page.getByRole('button', { name: /^Lunch/ }).first();
  await row.scrollIntoViewIfNeeded();
  const { x, y } = (await row.boundingBox()) ?? { x: 0, y: 0 };
  const finger = await context.newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 60, y: y + 20 }] });
  const edit = page.getByRole('menuitem', { name: 'Edit transaction' });
  await edit.waitFor();
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await edit.click();
  await page.getByRole('heading', { name: 'Edit transaction' }).waitFor();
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
