import { expect, test } from 'vitest';
import { testWallet } from '../../../ledger/testing/records';
import { TestVault } from '../../../ledger/testing/TestVault';
import type { Transaction, Wallet } from '../../../ledger/types';
import { TypedEntry } from '../testing/TypedEntry';
import { changeRate, switchConversion } from './conversionChanges';
import { changeAction, changeAmount, changeCurrency, changeReceivedAmount, chooseCategory } from './draftChanges';

/** What an edit that changes nothing leaves as it was. */
const lasting = ({ updatedAt, revision, rateUse, ...entry }: Transaction) => ({ ...entry, rate: rateUse?.origin });
const entriesOf = (wallets: readonly Wallet[]) => wallets.flatMap(({ transactions }) => transactions.map(lasting));

const money = [changeCurrency('KWD'), changeAmount('1.500'), switchConversion('rate'), changeRate('3.085')] as const;
const details = { name: 'Dates', memo: 'From the market,\nnot the shop', postedChoice: false } as const;

test.each(['en-US', 'de-DE', 'ar-EG-u-nu-arab'])(
  'an entry that is opened and saved in %s stays as it was',
  (locale) => {
    const vault = new TestVault(testWallet());
    new TypedEntry(vault).change(...money, details, chooseCategory('Groceries')).save();
    const [entry] = vault.snapshot.wallet.transactions as [Transaction];
    expect(entry).toMatchObject({
      originalAmount: 1500,
      amount: 463,
      rateText: '3.085',
      status: 'pending_confirmation',
    });
    const before = entriesOf(vault.wallets);
    new TypedEntry(vault, { edited: entry, locale }).save();
    expect(entriesOf(vault.wallets)).toEqual(before);
  },
);

test.each(['en-US', 'de-DE'])('both sides of a foreign transfer can be opened, saved and edited in %s', (locale) => {
  const other = testWallet({ walletId: 'wallet-b', walletName: 'Dollars', baseCurrency: 'USD' });
  const vault = new TestVault(testWallet(), other);
  const received = [changeReceivedAmount('5.25'), { transferFeeText: '0.125' }] as const;
  new TypedEntry(vault).change(...money, details, changeAction('moved'), ...received).save();
  const euros = vault.wallet('wallet-a');
  const dollars = vault.wallet('wallet-b');
  const amounts = (...wallets: readonly Wallet[]) => entriesOf(wallets).map(({ originalAmount }) => originalAmount);
  expect(amounts(euros, dollars)).toEqual([125, 1500, 525]);

  for (const [near, far, changed] of [
    [euros, dollars, [125, 3000, 400]],
    [dollars, euros, [300, 125, 4000]],
  ] as const) {
    const opened = new TestVault(near, far);
    const open = () => {
      const edited = opened.snapshot.wallet.transactions.find(({ action }) => action === 'moved') as Transaction;
      return new TypedEntry(opened, { edited, locale });
    };
    open().save();
    expect(entriesOf(opened.wallets)).toEqual(entriesOf([near, far]));
    open().change(changeAmount('3'), changeReceivedAmount('4')).save();
    expect(amounts(...opened.wallets)).toEqual(changed);
  }
});
