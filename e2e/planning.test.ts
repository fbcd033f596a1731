import type { Locator, Page } from 'playwright';
import { expect } from 'vitest';
import { addExpense, createVault, isInView, unlock } from './person.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

async function openSection(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, RegExp(`^${name}`)).click();
}

/** As an impatient person does, or a worn key. */
async function pressEnterUntilGone(field: Locator): Promise<void> {
  while (await field.isVisible()) await field.page().keyboard.press('Enter');
}

test('a limit that is overspent shows on the wallet’s page until a finger swipes it away', async ({
  openDevice,
  expect,
}) => {
  const { page, context } = await openDevice({ clock: '2026-03-10T12:00Z', width: 1280 });
  await createVault(page);
  await openSection(page, 'Budgets');
  await button(page, 'Add a budget').click();
  await page.getByRole('radio', { name: 'Groceries' }).press('Space'); // no arrow key leads there at once
  await page.getByLabel('Budget limit for Groceries in USD').fill('60');
  await page.keyboard.press('Enter');
  await page.getByText('$60.00', { exact: true }).waitFor();

  await addExpense(page, { amount: '72.50', name: 'Market', category: 'Groceries' });
  await page.getByText('$12.50 over').waitFor();
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('group', { name: 'Budgets to watch' }).getByRole('button', { name: 'Groceries' }).waitFor();

  await page.getByRole('tab', { name: 'Settings' }).click();
  const row = button(page, /^Groceries/);
  const finger = await context.newCDPSession(page);
  const { x, y, width } = (await row.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const pull = async (from: number, way: number) => {
    const at = (moved: number) => ({ touchPoints: [{ x: x + from - moved, y: y + 30 }] });
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', ...at(0) });
    for (let moved = 10; moved <= way; moved += 10) {
      await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', ...at(moved) });
    }
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  const remove = page.getByRole('button', { name: 'Remove', exact: true });
  const sheet = page.getByLabel('Budget limit for Groceries in USD');
  for (const slower of [1, 16, 18, 20]) {
    await pull(300, 90);
    await remove.waitFor();
    await finger.send('Emulation.setCPUThrottlingRate', { rate: slower });
    await pull(300, 0); // a tap closes the row and opens nothing, not even where the click comes late
    await remove.waitFor({ state: 'detached' });
    await page.waitForTimeout(600);
    expect(await sheet.count()).toBe(0);
  }
  await finger.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await pull(width - 20, width * 0.6);
  await row.waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Wallet' }).click();
  await page.getByRole('group', { name: 'Budgets to watch' }).waitFor({ state: 'detached' });
});

test('a loan is repaid in three parts', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2026-03-10T12:00Z' });
  await createVault(page);
  for (const part of ['First', 'Second', 'Third']) {
    await addExpense(page, { amount: '30', name: `${part} part`, category: 'Bills' });
  }
  await openSection(page, 'Debts');
  await button(page, 'Create debt').click();
  await page.getByLabel('Person or business').fill('The bicycle shop');
  await page.getByRole('radio', { name: 'I owe them' }).click();
  const owed = page.getByLabel('Original amount owed');
  for (const [typed, issue] of [
    ['90,00,0', 'Use a decimal amount without thousands separators.'],
    ['90.000', 'USD supports 2 decimal places.'],
  ] as const) {
    await owed.fill(typed);
    await button(page, 'Save debt').click();
    await page.getByText(issue).waitFor();
    expect(await owed.getAttribute('aria-invalid')).toBe('true'); // and the focus is there
  }
  await page.getByRole('group', { name: 'Debt opening date' }).getByRole('button').click();
  await button(page, 'Next month').focus();
  await page.keyboard.press('Escape'); // closes the calendar alone
  await button(page, 'Next month').waitFor({ state: 'detached' });
  await owed.focus();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type('90');
  expect(await owed.getAttribute('aria-invalid')).toBe(null);
  await page.keyboard.press('Enter');
  await button(page, /^The bicycle shop/).click();
  for (const [part, owed, next] of [
    ['First', '$60.00', 'Second part'],
    ['Second', '$30.00', 'Third part'],
    ['Third', '$0.00', 'No eligible repayments.'],
  ] as const) {
    // The second half of a double click falls on what has moved there.
    await button(page, RegExp(`^${part} part`)).dblclick({ delay: 100 });
    await page.getByText(`Still owed: ${owed}.`).waitFor();
    await page.locator(':focus:not(section)', { hasText: next }).waitFor();
  }
  await button(page, 'Edit debt').click();
  await page.getByRole('radio', { name: 'They owe me' }).click();
  await button(page, 'Save debt').click();
  await page.getByText('Remove linked repayments before changing who owes this debt.').waitFor();
  expect(await page.locator('[aria-invalid="true"]').count()).toBe(0); // no field is about that
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await button(page, /^The bicycle shop.*Repaid/s).waitFor();
});

test('a goal is filled, and its money is there again when it is used', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2026-03-10T12:00Z' });
  await createVault(page, { balance: '500' });
  await openSection(page, 'Savings goals');
  await button(page, 'Create savings goal').click();
  await page.getByLabel('Goal name').fill('Tent');
  await page.getByLabel('Goal target in USD').fill('200');
  await pressEnterUntilGone(page.getByLabel('Goal target in USD'));
  await button(page, /^Tent/).click();
  await page.getByLabel('Allocation amount in USD').fill('200');
  await page.keyboard.press('Enter');
  await page.getByText('Goal reached').last().waitFor();

  await page.getByLabel('Allocation amount in USD').fill('200');
  await button(page, 'Release allocated funds').click();
  await page.getByText('$0.00', { exact: true }).last().waitFor();
  await addExpense(page, { amount: '200', name: 'Tent', category: 'Online shopping' });
  await button(page, 'Archive and release allocation').click();
  await button(page, 'Reopen savings goal').waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('Unallocated balance: $300.00').waitFor();
  await button(page, 'Show archived goals').click();
  expect(await page.getByRole('button', { name: /^Tent/ }).count()).toBe(1);
});

test('a subscription gets dearer, rests for a while, goes on and ends', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2026-03-10T12:00Z' });
  await createVault(page);
  await addExpense(page, { amount: '10', name: 'Music', category: 'Subscriptions', monthly: true });
  await openSection(page, 'Repeating transactions');
  const music = page.getByRole('group', { name: 'Music', exact: true });
  await music.getByText('Next Apr 10 2026').waitFor();

  await button(page, 'Edit schedule').click();
  await page.getByRole('textbox', { name: 'Amount for Music in USD' }).fill('12.000');
  await button(page, 'Save changes').click();
  await page.getByText('USD supports 2 decimal places.').waitFor(); // and the focus is on the amount
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type('12');
  await button(page, 'Add trial end').click();
  await button(page, 'Save changes').click();
  await music.getByText('Trial ends Apr 10 2026').waitFor();
  await music.getByText('$12.00 from Apr 10 2026').waitFor();
  await page.locator(':focus', { hasText: 'Edit schedule' }).waitFor();

  await page.setViewportSize({ width: 390, height: 640 });
  await button(page, 'Remove').click();
  await expect.poll(() => isInView(button(page, 'Remove schedule'))).toBe(true);
  await button(page, 'Keep it').click();

  await page.getByRole('switch', { name: 'Pause Music' }).click();
  await music.getByText('Paused. Missed dates will be skipped when resumed.').waitFor();
  await page.clock.setSystemTime('2026-05-20T12:00Z');
  await page.reload();
  await unlock(page);
  await openSection(page, 'Repeating transactions');
  await page.getByRole('switch', { name: 'Resume Music' }).click();
  await music.getByText('Next Jun 10 2026').waitFor();
  await page.getByText('Active schedules: 1, Next due: Jun 10 2026').waitFor();

  await button(page, 'Edit schedule').click();
  await button(page, 'Add last charge date').click();
  const end = page.getByRole('group', { name: 'Last charge date' });
  await end.getByRole('button', { name: 'Choose date' }).click();
  await end.getByRole('button', { name: 'June 9 2026' }).click();
  await button(page, 'Save changes').click();
  await music.getByText('Ended Jun 9 2026').waitFor();
  await page.getByText('Active schedules: 0').waitFor();

  await page.clock.setSystemTime('2028-01-05T12:00Z');
  await page.reload();
  await unlock(page);
  await openSection(page, 'Repeating transactions');
  await button(page, 'Edit schedule').click();
  await button(page, 'Remove last charge date').click();
  await button(page, 'Save changes').click();
  await music.getByText('Next Jan 10 2028').waitFor();
  await page.reload();
  await unlock(page);
  await page.getByText('$90.00').first().waitFor(); // one payment, none for the months of rest
});

test('this month stands beside the same month a year ago', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: '2025-03-05T12:00Z' });
  await createVault(page);
  await addExpense(page, { amount: '50', name: 'Market', category: 'Groceries' });
  await page.clock.setSystemTime('2026-03-10T12:00Z');
  await page.reload();
  await unlock(page);
  await addExpense(page, { amount: '80', name: 'Market', category: 'Groceries' });

  await page.getByRole('tab', { name: 'Insights' }).click();
  await button(page, /^Compare/).click();
  await page.getByLabel('Previous period, Spending after refunds, $0.00').waitFor();
  await button(page, 'Change comparison dates').click();
  const previous = page.getByRole('group', { name: 'Previous period', exact: true });
  for (const [end, day] of [
    ['From date', 'March 1 2025'],
    ['To date', 'March 10 2025'],
  ] as const) {
    const date = previous.getByRole('group', { name: end });
    await date.getByRole('button', { name: 'Choose date' }).click();
    await date.getByRole('button', { name: 'Choose month and year' }).click();
    await date.getByRole('button', { name: 'Previous year' }).click();
    await date.getByRole('button', { name: 'March 2025' }).click();
    await date.getByRole('button', { name: day }).click();
  }
  await page.getByLabel('Previous period, Spending after refunds, $50.00').waitFor();
  await page.getByLabel('Groceries, Change: +\u2060$30.00').waitFor();
  await button(page, 'Back to Insights').click();
  await page.getByRole('tab', { name: 'Insights', selected: true }).waitFor();
});
