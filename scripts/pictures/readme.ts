import { chromium } from 'playwright';
import { type DeviceOptions, openDevice } from '../../e2e/device.ts';
import { addExpense, createVault } from '../../e2e/person.ts';
import { findBrowser } from '../browser.ts';
import { serveWebApp } from '../server.ts';
import { buildWebApp } from '../webApp.ts';

/** Runs the app and takes the pictures of the README. */

const PICTURES: Record<string, DeviceOptions> = {
  'wallet-phone-light': { colorScheme: 'light' },
  'wallet-phone-dark': { colorScheme: 'dark' },
  'wallet-desktop-light': { colorScheme: 'light', width: 1280, height: 720 },
  'wallet-desktop-dark': { colorScheme: 'dark', width: 1280, height: 720 },
};

const EXPENSES = [
  { amount: '38.20', name: 'Weekly market', category: 'Groceries' },
  { amount: '9.90', name: 'Newspaper', category: 'Subscriptions' },
  { amount: '41', name: 'Electricity', category: 'Bills' },
  { amount: '12.50', name: 'Lunch', category: 'Eating out' },
];

const server = await serveWebApp(buildWebApp(), 0);
const browser = await chromium.launch({ executablePath: findBrowser() });
for (const [name, options] of Object.entries(PICTURES)) {
  const { page, context } = await openDevice(browser, server.url, { clock: '2026-03-20T12:30Z', ...options });
  await createVault(page, { walletName: 'Every day', balance: '840' });
  for (const expense of EXPENSES) await addExpense(page, expense);
  await page.screenshot({ path: `docs/${name}.png` });
  await context.close();
}
await browser.close();
server.close();
