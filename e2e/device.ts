import type { Browser, BrowserContext, Page } from 'playwright';
import type { GoogleSite } from './googleSite.ts';

export interface DeviceOptions {
  /** Where the device's clock starts, such as "2026-03-31T12:00Z". It runs on from there. */
  readonly clock?: string;
  readonly timeZone?: string;
  readonly language?: string;
  readonly colorScheme?: 'light' | 'dark';
  readonly width?: number;
  readonly height?: number;
  /** Fingers are what it is mainly used with. */
  readonly touch?: boolean;
  /** Where the app is served, if not by the server of `npm start`. */
  readonly site?: GoogleSite;
}

/** What a phone's window has left when its page is enlarged to twice the size. */
export const ENLARGED = { width: 195, height: 422 };
export const LAPTOP_AT_400 = { width: 341, height: 160 };

/** One browser with storage of its own, as another person's or a second device has it. */
export interface Device {
  readonly context: BrowserContext;
  /** The tab with the app. */
  readonly page: Page;
}

export async function openDevice(browser: Browser, appUrl: string, options: DeviceOptions = {}): Promise<Device> {
  const context = await browser.newContext({
    baseURL: options.site?.url ?? appUrl,
    ignoreHTTPSErrors: options.site !== undefined,
    locale: options.language ?? 'en-US',
    timezoneId: options.timeZone ?? 'Europe/Berlin',
    colorScheme: options.colorScheme ?? 'light',
    viewport: { width: options.width ?? 390, height: options.height ?? 844 },
    deviceScaleFactor: 2,
    hasTouch: options.touch ?? false,
    reducedMotion: 'reduce',
  });
  if (options.clock) await context.clock.install({ time: options.clock });
  await options.site?.redirect(context);
  const page = await context.newPage();
  await page.goto('/');
  return { context, page };
}
