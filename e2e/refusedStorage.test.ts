import { test } from './test.ts';

test('a browser that stores nothing is told so, instead of showing an empty page', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await context.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    for (const area of ['localStorage', 'sessionStorage']) Object.defineProperty(globalThis, area, { get: refuse });
    IDBFactory.prototype.open = refuse;
  });
  await page.reload();
  await page.getByText('Could not open local storage').waitFor();
});
