import axe, { type AxeResults } from 'axe-core';
import type { Page } from 'playwright';

/** What keeps some people from using a page, as far as a machine can see it. */
export async function accessibilityIssues(page: Page): Promise<string[]> {
  if (!(await page.evaluate('"axe" in window'))) await page.evaluate(axe.source);
  const { violations } = await page.evaluate<AxeResults>('axe.run({ resultTypes: ["violations"] })');
  return violations.map(({ id, impact, nodes }) => `${impact} ${id}: ${nodes.map((node) => node.html).join(' ')}`);
}
