import { createVault, unlock } from './person.ts';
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

test('a page that a browser has kept, but not its hold on the vault, opens it again', async ({ openDevice }) => {
  const { page } = await openDevice();
  await createVault(page);
  await page.evaluate(async () => {
    await navigator.locks.request('quonda-vault-page', { steal: true }, () => undefined);
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await unlock(page);
});
