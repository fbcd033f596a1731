import { expect } from 'vitest';
import { test } from './test.ts';

test('a page that opened the app loses hold of its tab', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  const appUrl = page.url();
  await context.route('http://elsewhere.test/', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto('http://elsewhere.test/');
  const [app, tab] = await Promise.all([
    context.waitForEvent('page'),
    page.evaluateHandle((url) => window.open(url), appUrl),
  ]);
  await app.getByRole('button', { name: 'Create a new wallet' }).waitFor();
  expect(await tab.evaluate((opened) => opened?.closed)).toBe(true); // it can lead it nowhere
});
