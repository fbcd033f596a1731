import { makeRateOrigin } from '../../../ledger/rates/rateOrigins';
import { saveRatePolicy } from '../../../ledger/rates/savedRates';
import { testEntry, testRule, testWallet } from '../../../ledger/testing/records';
import { TestVault } from '../../../ledger/testing/TestVault';
import type { Transaction, Wallet } from '../../../ledger/types';
import { changeRate, switchConversion } from '../draft/conversionChanges';
import { changeAction, changeAmount, changeCurrency, changeReceivedAmount } from '../draft/draftChanges';
import { TypedEntry } from './TypedEntry';

/** Two wallets in euros and one in yen, with entries of every kind. */
export function playedVault(): TestVault {
  const vault = new TestVault(tokyo(), home(), testWallet({ walletId: 'savings' }, { openingBalance: 100_000 }));
  const send = (amount: string, received: string, destinationWalletId: string) =>
    new TypedEntry(vault).change(
      changeAction('moved'),
      { name: 'Savings', destinationWalletId, transferFeeText: '1' },
      changeCurrency('USD'),
      changeAmount(amount),
      switchConversion('rate'),
      changeRate(vault.snapshot.wallet.settings.baseCurrency === 'JPY' ? '150' : '0.8'),
      changeReceivedAmount(received),
    );
  send('33', '30', 'wallet-a').save();
  vault.commit((wallet) => ({ wallet: withSavedDollars(wallet) }));
  openWallet(vault, 'wallet-a');
  send('50', '40', 'savings').change(changeCurrency('EUR'), changeReceivedAmount(''), changeAmount('60')).save();
  return vault;
}

export function openWallet(vault: TestVault, walletId: string): void {
  vault.commit((wallet, wallets) => ({ wallet, wallets, activeWalletId: walletId }));
}

export function withSavedDollars(wallet: Wallet, rate = '140'): Wallet {
  const { baseCurrency, ratePolicies = [] } = wallet.settings;
  const saved = ratePolicies.find(({ from }) => from === 'USD');
  return saveRatePolicy(wallet, {
    confirmed: true,
    from: 'USD',
    to: baseCurrency,
    origin: makeRateOrigin('USD', baseCurrency, rate, 'manual'),
    scope: 'frozen',
    startsOn: '2025-03-05',
    reviewEveryDays: 0,
    ...(saved && { expectedId: saved.id, expectedRevision: saved.revision }),
  });
}

const tokyo = () => testWallet({ walletId: 'tokyo', baseCurrency: 'JPY' }, { openingBalance: 100_000 });

function home(): Wallet {
  const splits = [
    { category: 'Eating out', originalAmount: 1000, amount: 1000 },
    { category: 'Groceries', originalAmount: 250, amount: 250 },
  ];
  const scheduled = { recurringEntryId: 'rule-a', occurrenceKey: 'rule-a:2025-03-10' };
  return testWallet(
    {},
    {
      openingBalance: 100_000,
      recurringEntries: [testRule({ startDate: '2025-03-10', nextDate: '2025-04-10' })],
      transactions: [
        testEntry({ id: 'meal', splits }),
        testEntry({ id: 'salary', type: 'income', category: 'Salary' }),
        testEntry({ id: 'refund', type: 'income', action: 'refunded' }),
        testEntry({ id: 'correction', type: 'income', action: 'adjusted', category: 'Balance correction' }),
        testEntry({ id: 'away', action: 'moved', type: 'income', externalTransfer: true, category: 'Transfer' }),
        testEntry({ id: 'rent', ...scheduled }),
        noodles({ id: 'noodles' }),
        noodles({ id: 'waiting', status: 'pending_confirmation', needsRateReview: true }),
      ],
    },
  );
}

/** Twenty yen at 0.0067, which are 13 cents. */
export function noodles(fields: Partial<Transaction> = {}): Transaction {
  return testEntry({
    amount: 13,
    originalAmount: 20,
    originalCurrency: 'JPY',
    originalMinorDigits: 0,
    exchangeRate: 0.0067,
    rateText: '0.0067',
    exchangeRateSource: 'manual',
    rateUse: { origin: makeRateOrigin('JPY', 'EUR', '0.0067', 'manual'), retrieval: 'entered' },
    ...fields,
  });
}
