import { defineConfig } from 'vitest/config';

/** Logic, in Node. Tests that need a real browser or the phone's drawing have runners of their own. */
export default defineConfig({
  test: {
    include: ['src/**/*.test.ts'],
    exclude: ['src/**/*.browser.test.ts'],
  },
});
