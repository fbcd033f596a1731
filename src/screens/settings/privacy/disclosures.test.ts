import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { DISCLOSURES } from './disclosures';

test('the privacy policy says of online rates what the app says', () => {
  const policy = readFileSync('public/privacy.html', 'utf8').replace(/\s+/g, ' ');
  const rates = DISCLOSURES.find(({ title }) => title === 'Online rates');
  expect(rates?.paragraphs).toHaveLength(1);
  for (const paragraph of rates?.paragraphs ?? []) expect(policy).toContain(paragraph);
});
