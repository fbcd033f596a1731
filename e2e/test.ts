import { chromium } from 'playwright';
import { inject, test as plainTest } from 'vitest';
import { findBrowser } from '../scripts/browser.ts';
import { type Device, type DeviceOptions, openDevice } from './device.ts';
import { serveGoogleSite } from './googleSite.ts';

/** A test that opens devices. They close by themselves, and a failed test leaves a picture of each in dist/e2e. */
export const test = plainTest
  // biome-ignore lint/correctness/noEmptyPattern: Vitest reads from the pattern what a fixture needs.
  .extend('browser', { scope: 'file' }, async ({}, { onCleanup }) => {
    // A picture of the memory would otherwise have only the beginnings of long texts.
    const args = ['--js-flags=--heap-snapshot-string-limit=1000000000'];
    const browser = await chromium.launch({ executablePath: findBrowser(), args });
    onCleanup(() => browser.close());
    return browser;
  })
  /** Its Google is the same for all tests of a file. */
  // biome-ignore lint/correctness/noEmptyPattern: Vitest reads from the pattern what a fixture needs.
  .extend('site', { scope: 'file' }, async ({}, { onCleanup }) => {
    const site = await serveGoogleSite();
    onCleanup(site.close);
    return site;
  })
  .extend('openDevice', async ({ browser, task }, { onCleanup }) => {
    const devices: Device[] = [];
    onCleanup(async () => {
      for (const [index, { page, context }] of devices.entries()) {
        const path = `dist/e2e/${task.name.replace(/\W+/g, '-')}-${index + 1}.png`;
        if (task.result?.state === 'fail') {
          // A page that is no longer drawn can still say what it holds.
          const text = await page.locator('body').innerText({ timeout: 5000 }).catch(String);
          console.log(`${task.name}, device ${index + 1}, ${page.url()}:`, text.slice(0, 500));
          await page.screenshot({ path, timeout: 5000 }).catch(console.log);
        }
        await context.close();
      }
    });
    return async (options?: DeviceOptions) => {
      const device = await openDevice(browser, inject('appUrl'), options);
      devices.push(device);
      return device;
    };
  });
