import { defineConfig } from 'vitest/config';

/** Logic, in Node. Tests that need a real browser or the phone's drawing have runners of their own. */
export default defineConfig({
  resolve: {
    // Node can run what browsers run; the phone's files need a phone.
    alias: [
      {
        find: /^(\..*\/platform\/(?:crypto|argon2|googleModule|haptics|http|input|locale|operatingSystem|signIn))$/,
        replacement: '$1.web',
      },
      // The phone's storage, on real files and real page-encrypted SQLite, and the person who holds it.
      { find: /^(\..*\/platform)\/(biometrics|database|notifications|secureItems)$/, replacement: '$1/testing/$2' },
      { find: /^(\..*\/platform)\/(alert|openedFiles|pickers|saveFile|shareFile)$/, replacement: '$1/testing/$2' },
      { find: /^(\.|\..*\/platform)\/(appState|files)$/, replacement: '$1/testing/$2' },
    ],
  },
  test: {
    testTimeout: 60_000, // keys are slow to derive, on purpose, and slower while other tests do the same
    hookTimeout: 60_000,
    exclude: ['src/**/*.browser.test.ts'],
    projects: [
      { extends: true, test: { name: 'Node', include: ['{src,scripts}/**/*.test.ts'] } },
      {
        // The same again with what iPhones offer to format with.
        extends: true,
        test: {
          name: 'iPhone',
          include: ['src/localization/{currencies,formatDates,formatMoney,formattingStore,translate}.test.ts'],
          setupFiles: ['src/localization/testing/iphoneIntl.ts'],
        },
      },
    ],
  },
});
