import { chromium, type Page } from 'playwright';
import { findBrowser } from '../scripts/browser';
import { serveWebApp } from '../scripts/server';
import { buildWebApp } from '../scripts/webApp';
import { measureActivity } from './activity';
import type { Measurement } from './run';
import { measureTyping } from './typing';

export default async function measureUi(): Promise<Measurement[]> {
  const server = await serveWebApp(buildWebApp(), 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const bytes = await firstLoadBytes(await browser.newPage(), server.url);
    return [
      { name: 'First load up to the gate, gzip, without fonts', value: bytes / 1000, unit: 'KB', limit: 400 },
      ...(await measureActivity()),
      ...(await measureTyping(browser, server.url)),
    ];
  } finally {
    await browser.close();
    server.close();
  }
}

/** Counts what has arrived when the gate shows. What loads behind it, for later pages, keeps nobody waiting. */
async function firstLoadBytes(page: Page, url: string): Promise<number> {
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      if (!document.querySelector('button')) return;
      performance.mark('gate');
      watch.disconnect();
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  await page.goto(url);
  await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
  return page.evaluate(() => {
    const gateAt = performance.getEntriesByName('gate')[0]?.startTime ?? 0;
    const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
    return (loads as PerformanceResourceTiming[])
      .filter(({ responseEnd, name }) => responseEnd <= gateAt && !name.endsWith('.ttf'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  });
}
