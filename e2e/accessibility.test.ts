import type { Page } from 'playwright';
import { expect } from 'vitest';
import { accessibilityIssues } from './accessibilityIssues.ts';
import { createVault } from './person.ts';
import { test } from './test.ts';

test.for(['light', 'dark'] as const)(
  'the way to the first expense is open to everybody, in %s colours',
  async (colorScheme, { openDevice }) => {
    const { page } = await openDevice({ colorScheme });
    await createVault(page, { look: expectNoIssue });

    await page.getByRole('button', { name: 'Add transaction' }).first().click();
    await page.getByLabel('Transaction amount').waitFor();
    await expectNoIssue(page);

    await page.reload();
    await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
    await expectNoIssue(page);
  },
);

async function expectNoIssue(page: Page): Promise<void> {
  expect(await accessibilityIssues(page)).toEqual([]);
}
