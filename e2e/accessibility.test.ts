import axe, { type AxeResults } from 'axe-core';
import type { Page } from 'playwright';
import { expect } from 'vitest';
import { createVault } from './person.ts';
import { test } from './test.ts';

test.for(['light', 'dark'] as const)(
  'the way to the first expense is open to everybody, in %s colours',
  async (colorScheme, { openDevice }) => {
    const { page } = await openDevice({ colorScheme });
    await createVault(page, { look: expectNoSeriousIssue });

    await page.getByRole('button', { name: 'Add transaction' }).first().click();
    await page.getByLabel('Transaction amount').waitFor();
    await expectNoSeriousIssue(page);

    await page.reload();
    await page.getByLabel('Vault passphrase', { exact: true }).waitFor();
    await expectNoSeriousIssue(page);
  },
);

async function expectNoSeriousIssue(page: Page): Promise<void> {
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate<AxeResults>('axe.run()');
  const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  expect(serious.map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html).join(' ')}`)).toEqual([]);
}
