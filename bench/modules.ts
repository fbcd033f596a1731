import { spawn } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright';
import { findBrowser } from '../scripts/browser.ts';
import { bundle, bundleForBrowser } from '../scripts/bundle.ts';
import { serveWebApp } from '../scripts/server.ts';
import nodeTests from '../vitest.config.ts';

// A module is measured as one plain bundle, as the app ships it, and finds its files as the tests do.

/** Runs the default export of a module in a Node of its own, since the bundler leaves this one several times slower. */
export async function runInNode<Result>(entry: string): Promise<Result> {
  const outDir = await bundle(entry, { resolve: nodeTests.resolve, build: { ssr: entry } });
  const url = pathToFileURL(resolve(outDir, 'main.js')).href;
  const run = `const { default: run } = await import('${url}'); process.send(await run(), () => process.exit());`;
  // Browsers have long had the quick Base64 that this Node still keeps behind a flag.
  const child = spawn(process.execPath, ['--js-base-64', '--expose-gc', '--input-type=module', '--eval', run], {
    stdio: ['ignore', 'inherit', 'inherit', 'ipc'],
  });
  return new Promise((done, fail) => {
    child.on('message', (result) => done(result as Result));
    child.on('exit', (code) => fail(new Error(`${entry} ended with ${code} and no result`)));
  });
}

/** Runs the default export of a module in the machine's browser. */
export async function runInBrowser<Result>(entry: string): Promise<Result> {
  const outDir = await bundleForBrowser(entry);
  writeFileSync(`${outDir}/index.html`, '<!doctype html>');
  const server = await serveWebApp(outDir, 0);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage();
    await page.goto(server.url);
    return await page.evaluate(async (module) => (await import(module)).default(), '/main.js');
  } finally {
    await browser.close();
    server.close();
  }
}
