import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.ts';

const extensions = ['.web.ts', '.web.tsx', '.web.js', '.ts', '.tsx', '.mjs', '.js', '.json'];

/** Tests of what only a browser has, such as IndexedDB: src/**\/*.browser.test.ts, run inside the machine's Chromium. */
export default defineConfig({
  resolve: {
    extensions,
    alias: { 'react-native': 'react-native-web' },
  },
  // Dependencies are looked for beforehand: one found in the middle of a run would load every page anew.
  optimizeDeps: { entries: ['src/**/*.browser.test.ts'], rolldownOptions: { resolve: { extensions } } },
  test: {
    include: ['src/**/*.browser.test.ts'],
    testTimeout: 30_000,
    browser: {
      enabled: true,
      headless: true,
      provider: playwright({ launchOptions: { executablePath: findBrowser() } }),
      instances: [{ browser: 'chromium' }],
      screenshotFailures: false,
    },
  },
});
