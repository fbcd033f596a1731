import { type Browser, type BrowserContext, chromium, type Page } from 'playwright';
import { inject, test as plainTest } from 'vitest';
import { findBrowser } from '../scripts/browser.ts';

export interface DeviceOptions {
  /** Where the device's clock starts, such as "2026-03-31T12:00Z". It runs on from there. */
  readonly clock?: string;
  readonly timeZone?: string;
  readonly language?: string;
  readonly colorScheme?: 'light' | 'dark';
  readonly width?: number;
  readonly height?: number;
}

/** One browser with storage of its own, as another person's or a second device has it. */
export interface Device {
  readonly context: BrowserContext;
  /** The tab with the app, opened and drawn. */
  readonly page: Page;
}

/** A test that opens devices: they close by themselves, and a failed test leaves a picture of each in dist/e2e. */
export const test = plainTest
  // biome-ignore lint/correctness/noEmptyPattern: Vitest reads from the pattern what a fixture needs.
  .extend('browser', { scope: 'file' }, async ({}, { onCleanup }) => {
    const browser = await chromium.launch({ executablePath: findBrowser() });
    onCleanup(() => browser.close());
    return browser;
  })
  .extend('openDevice', async ({ browser, task }, { onCleanup }) => {
    const devices: Device[] = [];
    onCleanup(async () => {
      for (const [index, { page, context }] of devices.entries()) {
        const picture = `dist/e2e/${task.name.replace(/\W+/g, '-')}-${index + 1}.png`;
        if (task.result?.state === 'fail') await page.screenshot({ path: picture });
        await context.close();
      }
    });
    return async (options: DeviceOptions = {}) => {
      const device = await openDevice(browser, inject('appUrl'), options);
      devices.push(device);
      return device;
    };
  });

export async function openDevice(browser: Browser, url: string, options: DeviceOptions): Promise<Device> {
  const context = await browser.newContext({
    baseURL: url,
    locale: options.language ?? 'en-US',
    timezoneId: options.timeZone ?? 'Europe/Berlin',
    colorScheme: options.colorScheme ?? 'light',
    viewport: { width: options.width ?? 390, height: options.height ?? 844 },
    reducedMotion: 'reduce',
  });
  if (options.clock) await context.clock.install({ time: options.clock });
  const page = await context.newPage();
  await page.goto('/');
  return { context, page };
}
