import { expect } from 'vitest';
import { importModule } from './appModule.ts';
import { test } from './test.ts';

test('a person signs in to Google in a window of its own, and the page reaches their Drive', async ({
  openDevice,
  site,
}) => {
  const { page, context } = await openDevice({ site });
  const drive = await importModule<typeof import('./googleDrive.browser.ts')>(page, 'e2e/googleDrive.browser.ts');
  const connection = await page.evaluate((module) => module.connect(), drive);
  expect(connection).toMatchObject({ subject: 'drive:one', authorization: 'server', oauthClientId: 'quonda-test' });
  await expect.poll(() => context.pages()).toHaveLength(1); // the window has closed itself

  const text = await page.evaluate(({ module, google }) => module.keep(google, 'quonda-sync-a.quonda', 'sealed'), {
    module: drive,
    google: connection,
  });
  expect(text).toBe('sealed');

  site.google.account = undefined;
  await expect(page.evaluate((module) => module.connect(), drive)).rejects.toThrow('Google authorization failed.');
});

test('a window that comes back without an answer says so, and is no second app', async ({ openDevice }) => {
  const { page, context } = await openDevice();
  await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
  const returned = await context.newPage();
  await returned.goto('/oauth/google?error=server_error');
  await returned.getByText('Google sign-in could not finish.').waitFor();
  await returned.goto(`/oauth/google?code=granted&state=${'unheard'.repeat(4)}`);
  await returned.locator('#root').waitFor({ state: 'detached' }); // it would say that the app takes long to load
  await page.reload();
  await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
});
