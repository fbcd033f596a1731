import { chromium, type Page } from 'playwright';
import { findBrowser } from '../scripts/browser';
import { serveWebApp } from '../scripts/server';
import { buildWebApp } from '../scripts/webApp';
import { measureActivity } from './activity';
import { measureInsights } from './insights';
import { openLargeWallet } from './largeWallet';
import type { Measurement } from './run';
import { measureTyping } from './typing';

export default async function measureUi(): Promise<Measurement[]> {
  const server = await serveWebApp(buildWebApp(), 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const bytes = await firstLoadBytes(await browser.newPage(), server.url);
    const activity = await measureActivity();
    const wallet = await openLargeWallet(browser, server.url);
    return [
      { name: 'First load up to the gate, gzip, without fonts', value: bytes / 1000, unit: 'KB', limit: 250 },
      ...activity,
      ...(await measureInsights(wallet)),
      await measureTyping(wallet),
    ];
  } finally {
    await browser.close();
    server.close();
  }
}

/** Counts what the page asks for until the app runs. What it then loads for later pages keeps nobody waiting. */
async function firstLoadBytes(page: Page, url: string): Promise<number> {
  await page.goto(url);
  await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
  return page.evaluate(() => {
    const [document] = performance.getEntriesByType('navigation') as [PerformanceNavigationTiming];
    const loads = [document, ...(performance.getEntriesByType('resource') as PerformanceResourceTiming[])];
    return loads
      .filter(({ startTime, name }) => startTime < document.domContentLoadedEventEnd && !name.endsWith('.ttf'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  });
}
