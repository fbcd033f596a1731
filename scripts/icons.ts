import { readFile, writeFile } from 'node:fs/promises';
import { chromium } from 'playwright';
import { findBrowser } from './browser.ts';

/** Draws every icon of the app from assets/emblem.svg. Run it after changing the emblem: `npm run icons`. */

const GREEN = '#17663A';
const LIGHT_GREEN = '#8ED1A5';
const emblem = await readFile('assets/emblem.svg', 'utf8');

await writeFile('public/icon-light.svg', emblem);
await writeFile('public/icon-dark.svg', emblem.replaceAll(GREEN, LIGHT_GREEN));

const browser = await chromium.launch({ executablePath: await findBrowser() });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
await draw('assets/icon.png', { background: GREEN, height: 620 });
// Android cuts the layer to a shape of its own: what must be seen stays inside the middle two thirds.
await draw('assets/icon-foreground.png', { background: 'transparent', height: 460 });
await draw('assets/splash-logo.png', { background: GREEN, height: 620, radius: 230 });
await browser.close();

interface Drawing {
  readonly background: string;
  readonly height: number;
  readonly radius?: number;
}

async function draw(file: string, { background, height, radius = 0 }: Drawing): Promise<void> {
  const white = emblem.replaceAll(GREEN, '#FFFFFF').replace('<svg', `<svg height="${height}"`);
  const tile = `display:grid;place-items:center;height:1024px;background:${background};border-radius:${radius}px`;
  await page.setContent(`<body style="margin:0"><div style="${tile}">${white}</div></body>`);
  await page.screenshot({ path: file, omitBackground: true });
}
