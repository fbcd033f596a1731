import { expect } from 'vitest';
import { addExpense, createVault, PASSPHRASE, unlock, unlockWithRecoveryPhrase } from './person.ts';
import { holdsSecret, storedData } from './storedData.ts';
import { test } from './test.ts';

const NOON = '2026-03-20T11:00Z';

test('a lunch is there again after the vault was locked, with the passphrase and with the words', async ({
  openDevice,
}) => {
  const { page } = await openDevice({ clock: NOON });
  const phrase = await createVault(page, { balance: '100' });
  expect(phrase.split(' ')).toHaveLength(12);

  await addExpense(page, { amount: '12.50', name: 'Lunch', category: 'Eating out' });
  await expectLunch();

  await page.reload();
  await unlock(page);
  await expectLunch();

  await page.reload();
  await unlockWithRecoveryPhrase(page, phrase);
  await expectLunch();

  async function expectLunch() {
    await page.getByText('Lunch').first().waitFor();
    await page.getByText('Today', { exact: true }).first().waitFor();
    await page.getByText('$87.50').first().waitFor();
  }
});

test('a wrong passphrase opens nothing and says so', async ({ openDevice }) => {
  const { page } = await openDevice({ clock: NOON });
  await createVault(page);
  await page.reload();
  await page.getByLabel('Vault passphrase', { exact: true }).fill('not the passphrase');
  await page.getByRole('button', { name: 'Unlock wallet' }).click();
  await page.getByRole('alert').first().waitFor();
  expect(await page.getByLabel('Vault passphrase', { exact: true }).count()).toBe(1);
});

test('the browser stores nothing that can be read', async ({ openDevice }) => {
  const device = await openDevice({ clock: NOON });
  const phrase = await createVault(device.page, { walletName: 'Household purse' });
  await addExpense(device.page, { amount: '12.50', name: 'Lunch by the harbour', category: 'Eating out' });

  const data = await storedData(device);
  expect(data.length).toBeGreaterThan(1000); // The vault is in there.
  const words = phrase.split(' ');
  const secrets = ['Household purse', 'Lunch by the harbour', PASSPHRASE, phrase, words.slice(0, 2).join(' ')];
  expect(secrets.filter((secret) => holdsSecret(data, secret))).toEqual([]);
});

test('a second tab waits until the first is closed', async ({ openDevice }) => {
  const { page, context } = await openDevice({ clock: NOON });
  await createVault(page);
  const second = await context.newPage();
  await second.goto('/');
  await second.getByText('Quonda is open in another tab').waitFor();
  await page.close();
  // The browser takes a moment to give up the lock of a closed tab.
  await expect.poll(() => second.evaluate(async () => (await navigator.locks.query()).held)).toEqual([]);
  await second.getByRole('button', { name: 'Try again' }).click();
  await unlock(second);
});
