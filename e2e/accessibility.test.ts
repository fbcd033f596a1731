import axe, { type AxeResults } from 'axe-core';
import type { Page } from 'playwright';
import { expect } from 'vitest';
import { addExpense, createVault } from './person.ts';
import { test } from './test.ts';

test.for(['light', 'dark'] as const)(
  'the pages of the first expense can be used by all, in %s colours',
  async (colorScheme, { openDevice }) => {
    const { page } = await openDevice({ colorScheme });
    await page.getByRole('button', { name: 'Create a new wallet' }).waitFor();
    expect(await seriousIssues(page)).toEqual([]);
    await createVault(page);
    expect(await seriousIssues(page)).toEqual([]);
    await page.getByRole('button', { name: 'Add transaction' }).first().click();
    await page.getByLabel('Transaction amount').waitFor();
    expect(await seriousIssues(page)).toEqual([]);
  },
);

async function seriousIssues(page: Page): Promise<string[]> {
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate<AxeResults>('axe.run()');
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html).join(' ')}`);
}
