import { mkdirSync, mkdtempSync } from 'node:fs';
import { basename } from 'node:path';
import { build, type InlineConfig } from 'vite';
import browserTests from '../vitest.browser.config.ts';

/** Makes one module and all that it needs into plain files for a browser, and gives their folder. It starts at main.js. */
export function bundleForBrowser(entry: string): Promise<string> {
  const lib = { entry, formats: ['es' as const] };
  return bundle(entry, { resolve: browserTests.resolve, build: { lib } });
}

export async function bundle(entry: string, config: InlineConfig): Promise<string> {
  mkdirSync('dist/bundles', { recursive: true });
  const outDir = mkdtempSync(`dist/bundles/${basename(entry, '.ts')}-`); // tests side by side may bundle the same one
  const rolldownOptions = { output: { entryFileNames: 'main.js' } };
  await build({
    ...config,
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { ...config.build, outDir, rolldownOptions, target: 'esnext', minify: false },
  });
  return outDir;
}
