import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { DISCLOSURES } from './disclosures';

test.each(['Online rates', 'Cloud backup and sharing'])(
  '%s: the privacy policy says first what the app says',
  (title) => {
    const policy = readFileSync('public/privacy.html', 'utf8').replace(/\s+/g, ' ');
    expect(policy).toContain(DISCLOSURES.find((group) => group.title === title)?.paragraphs[0]);
  },
);
