import { testEntry, testWallet } from './records';

const group = { transferGroupId: 'group' };

/** Savings received what Home sent with a fee; the third has nothing to do with them. */
export const LINKED_WALLETS = [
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
