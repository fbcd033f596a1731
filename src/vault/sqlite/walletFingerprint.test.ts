import { array, assert, asyncProperty, integer, nat, record, string } from 'fast-check';
import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../../ledger/testing/records';
import { textDigest } from '../../platform/digest';
import { walletFingerprint } from './walletFingerprint';

/** At some place in the list, some entries go and others come. */
const change = record({ at: nat(30), gone: integer({ min: 0, max: 5 }), titles: array(string({ unit: 'binary' })) });

test('the fingerprint follows the wallet’s text through any changes of its entries', async () => {
  const follows = asyncProperty(array(change), async (changes) => {
    let transactions = [testEntry()];
    for (const { at, gone, titles } of changes) {
      const added = titles.map((title, index) => testEntry({ id: `${index}`, title }));
      transactions = transactions.toSpliced(at, gone, ...added);
      const wallet = { ...testWallet(), transactions, budgets: undefined };
      expect(await walletFingerprint(wallet as never)).toBe(textDigest(JSON.stringify(wallet)));
    }
  });
  await assert(follows);
});

test('a text that outgrows its place moves', async () => {
  let transactions = [testEntry()];
  for (let count = 0; count < 8; count += 1) {
    const entry = testEntry({ id: `${count}`, memo: 'x'.repeat(150_000) });
    transactions = count % 2 === 0 ? [entry, ...transactions] : [...transactions, entry];
    const wallet = testWallet({}, { transactions });
    expect(await walletFingerprint(wallet)).toBe(textDigest(JSON.stringify(wallet)));
  }
});
