import { chromium, type Page } from 'playwright';
import { findBrowser } from '../scripts/browser';
import { serveWebApp } from '../scripts/server';
import { buildWebApp } from '../scripts/webApp';
import type { Measurement } from './run';

export default async function measureUi(): Promise<Measurement[]> {
  const server = await serveWebApp(buildWebApp(), 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const bytes = await firstLoadBytes(await browser.newPage(), server.url);
    return [{ name: 'First load up to the gate, gzip, without fonts', value: bytes / 1000, unit: 'KB', limit: 400 }];
  } finally {
    await browser.close();
    server.close();
  }
}

async function firstLoadBytes(page: Page, url: string): Promise<number> {
  const sizes: Promise<number>[] = [];
  page.on('requestfinished', (request) => {
    if (request.resourceType() !== 'font') sizes.push(request.sizes().then((size) => size.responseBodySize));
  });
  await page.goto(url, { waitUntil: 'networkidle' });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
}
