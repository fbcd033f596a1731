import { expect, test } from 'vitest';
import { LINKED_WALLETS } from '../testing/linkedWallets';
import { previewWalletRemoval, removeReviewedWallet } from './removal';

test('a removed wallet leaves its transfers to the others as money from outside', () => {
  const preview = previewWalletRemoval(LINKED_WALLETS, 'home');
  expect(preview).toMatchObject({ walletName: 'Home', entries: 3, linkedEntries: 1 });
  const [savings, other] = removeReviewedWallet(LINKED_WALLETS, preview, true);
  expect(savings?.transactions[0]).toMatchObject({ id: 'received', externalTransfer: true, revision: 2 });
  expect(savings?.transactions[0]).not.toHaveProperty('transferGroupId');
  expect(other).toBe(LINKED_WALLETS[2]);

  const changed = 'The wallets changed. Review the deletion again.';
  expect(() => removeReviewedWallet(LINKED_WALLETS, preview, false)).toThrow(changed);
  expect(() => removeReviewedWallet(LINKED_WALLETS.slice(1), preview, true)).toThrow(changed);
  const alone = [LINKED_WALLETS[2]];
  expect(() => removeReviewedWallet(alone, previewWalletRemoval(alone, 'other'), true)).toThrow(
    'Use Delete all wallets',
  );
});
