import { readFile, writeFile } from 'node:fs/promises';
import { chromium } from 'playwright';
import { findBrowser } from './browser.ts';

/** `npm run icons`: draws every icon of the app from assets/emblem.svg. */

const GREEN = '#17663A';
const LIGHT_GREEN = '#8ED1A5';
const emblem = await readFile('assets/emblem.svg', 'utf8');

await writeFile('public/icon-light.svg', emblem);
await writeFile('public/icon-dark.svg', emblem.replaceAll(GREEN, LIGHT_GREEN));

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();
await draw('assets/icon.png', { size: 1024, background: GREEN, emblemShare: 0.6 });
// Android cuts this layer to a shape of its own: what must be seen stays inside the middle two thirds.
await draw('assets/icon-foreground.png', { size: 1024, background: 'transparent', emblemShare: 0.45 });
await draw('assets/splash-logo.png', { size: 512, background: GREEN, emblemShare: 0.6, rounded: true });
// On the home screen of an iPhone or iPad, which rounds it by itself.
await draw('public/apple-touch-icon.png', { size: 180, background: GREEN, emblemShare: 0.6 });
// In the status bar Android takes its shape alone and fills it.
await draw('assets/notification-icon.png', { size: 96, background: 'transparent', emblemShare: 0.85 });
await browser.close();

interface Drawing {
  /** In pixels, both ways. */
  readonly size: number;
  readonly background: string;
  /** How much of the height the emblem takes. */
  readonly emblemShare: number;
  readonly rounded?: boolean;
}

async function draw(path: string, { size, background, emblemShare, rounded = false }: Drawing): Promise<void> {
  const white = emblem.replaceAll(GREEN, '#FFFFFF').replace('<svg', `<svg height="${size * emblemShare}"`);
  const tile = `display:grid;place-items:center;height:100vh;background:${background}`;
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0"><div style="${tile};border-radius:${rounded ? '22%' : '0'}">${white}</div></body>`,
  );
  await page.screenshot({ path, omitBackground: true });
}
