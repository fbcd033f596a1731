import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.ts';

/** Tests of what only a browser has, such as IndexedDB: src/**\/*.browser.test.ts, run inside the machine's Chromium. */
export default defineConfig({
  resolve: {
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
  },
  // Found only while a test runs, these would make Vite load the page anew in the middle of it.
  optimizeDeps: {
    include: [
      '@noble/hashes/hmac.js',
      '@zxcvbn-ts/core',
      '@zxcvbn-ts/language-common',
      '@zxcvbn-ts/language-en',
      '@zxcvbn-ts/language-fr',
      'fflate',
      'hash-wasm/dist/argon2.umd.min.js',
      'react-native-web',
    ],
  },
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
