import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import { previewWalletRemoval, removeReviewedWallet } from './removal';

const group = { transferGroupId: 'group' };

/** Savings received what Home sent with a fee; the third has nothing to do with them. */
const wallets = [
  testWallet(
    { walletId: 'home', walletName: 'Home' },
    {
      transactions: [
        testEntry({ id: 'fee', action: 'spent', ...group }),
        testEntry({ id: 'sent', action: 'moved', linkedWalletId: 'savings', ...group }),
        testEntry({ id: 'lunch' }),
      ],
    },
  ),
  testWallet(
    { walletId: 'savings', walletName: 'Savings' },
    {
      transactions: [testEntry({ id: 'received', action: 'moved', type: 'income', linkedWalletId: 'home', ...group })],
    },
  ),
  testWallet({ walletId: 'other', walletName: 'Other' }),
] as const;

test('a removed wallet leaves its transfers to the others as money from outside', () => {
  const preview = previewWalletRemoval(wallets, 'home');
  expect(preview).toMatchObject({ walletName: 'Home', entries: 3, linkedEntries: 1 });
  const [savings, other] = removeReviewedWallet(wallets, preview, true);
  expect(savings?.transactions[0]).toMatchObject({ id: 'received', externalTransfer: true, revision: 2 });
  expect(savings?.transactions[0]).not.toHaveProperty('transferGroupId');
  expect(other).toBe(wallets[2]);

  const changed = 'The wallets changed. Review the deletion again.';
  expect(() => removeReviewedWallet(wallets, preview, false)).toThrow(changed);
  expect(() => removeReviewedWallet(wallets.slice(1), preview, true)).toThrow(changed);
  const alone = [wallets[2]];
  expect(() => removeReviewedWallet(alone, previewWalletRemoval(alone, 'other'), true)).toThrow(
    'Use Delete all wallets',
  );
});
