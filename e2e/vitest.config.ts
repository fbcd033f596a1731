import { defineConfig } from 'vitest/config';

/** What a person does, in a real browser, with the built app behind the server of `npm start`. */
export default defineConfig({
  test: {
    include: ['e2e/**/*.test.ts'],
    globalSetup: 'e2e/serveApp.ts',
    testTimeout: 120_000, // some use two devices, and take a quarter of that even when nothing else runs
    // A busy machine's browser can stop drawing. `npm test` names what was tried again.
    retry: 1,
    expect: { poll: { timeout: 10_000 } },
    maxWorkers: 4,
  },
});
