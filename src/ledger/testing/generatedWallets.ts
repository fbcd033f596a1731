/** Wallets that people could have: everything in them was entered through the ledger's own operations. */
import * as fc from 'fast-check';
import { minorToDecimal } from '../../localization/money';
import { addCalendarDays } from '../dates';
import { amountConversion } from '../entries/amountConversion';
import { applyTransactionInput } from '../entries/applyTransactionInput';
import { saveTransfer } from '../entries/transfers';
import { walletDigits } from '../precision';
import type { TransactionInput } from '../requests';
import type { DateKey, Wallet } from '../types';
import { captureWalletContext } from '../walletContext';
import { deepFreeze } from './deepFreeze';
import { testInput, testWallet } from './records';

type Change = (wallets: readonly Wallet[]) => readonly Wallet[];

const CURRENCIES = ['EUR', 'JPY', 'KWD'];
const anyMinor = fc.oneof(fc.integer({ min: 1, max: 500_000 }), fc.integer({ min: 1, max: 9 }));
/** Names become keys of maps, so they include keys that every object seems to have. */
const anyCategory = fc.constantFrom('Groceries', 'Eating out', 'Salary', 'constructor', '__proto__', 'Café ☕', 'طعام');
const anyDate: fc.Arbitrary<DateKey> = fc
  .integer({ min: 0, max: 900 })
  .map((days) => addCalendarDays('2024-01-31', days));

/** One to three wallets in different currencies, with entries, splits, schedules, transfers and corrections. */
export const anyWallets: fc.Arbitrary<readonly Wallet[]> = fc
  .tuple(
    fc.integer({ min: 1, max: CURRENCIES.length }),
    fc.array(
      fc.oneof(
        { weight: 5, arbitrary: anyEntry() },
        { weight: 2, arbitrary: anyTransfer() },
        { weight: 1, arbitrary: anyBudget() },
      ),
      { maxLength: 12 },
    ),
  )
  .map(([count, changes]) =>
    changes.reduce<readonly Wallet[]>((wallets, change) => change(deepFreeze(wallets)), newWallets(count)),
  );

function newWallets(count: number): readonly Wallet[] {
  return CURRENCIES.slice(0, count).map((baseCurrency) =>
    testWallet({ walletId: `wallet-${baseCurrency}`, baseCurrency, walletName: baseCurrency }),
  );
}

function anyEntry(): fc.Arbitrary<Change> {
  return fc
    .record({
      wallet: fc.nat(2),
      action: fc.constantFrom('spent', 'spent', 'received', 'refunded', 'adjusted'),
      currency: fc.constantFrom('EUR', 'USD', 'JPY', 'KWD'),
      minor: anyMinor,
      walletMinor: anyMinor,
      category: anyCategory,
      otherCategory: anyCategory,
      repeats: fc.option(fc.constantFrom('daily', 'monthly', 'yearly'), { nil: undefined, freq: 5 }),
      date: anyDate,
      status: fc.constantFrom('posted', 'pending_confirmation'),
    })
    .map((draft) => (wallets) => {
      const index = draft.wallet % wallets.length;
      const wallet = wallets[index] as Wallet;
      const { action, category, otherCategory, date, status } = draft;
      const correction = action === 'adjusted';
      const money = enteredMoney(wallet, correction ? wallet.settings.baseCurrency : draft.currency, draft);
      const repeats = action === 'spent' || action === 'received' ? draft.repeats : undefined;
      const splittable = !correction && !repeats && category !== otherCategory && draft.minor > 1;
      const input = testInput(wallet, {
        ...money,
        action,
        type: action === 'spent' ? 'expense' : 'income',
        category: correction ? 'Balance correction' : category,
        date: correction ? '2024-01-31' : date,
        status,
        recurringFrequency: repeats,
        splits: splittable ? halves(money, draft.minor, [category, otherCategory]) : undefined,
      });
      return wallets.with(index, applyTransactionInput(wallet, input).wallet);
    });
}

function anyTransfer(): fc.Arbitrary<Change> {
  return fc
    .record({ from: fc.nat(2), minor: anyMinor, received: anyMinor, fee: fc.nat(500), date: anyDate })
    .map(({ from, minor, received, fee, date }) => (wallets) => {
      const sender = wallets[from % wallets.length] as Wallet;
      const receiver = wallets[(from + 1) % wallets.length] as Wallet;
      if (sender === receiver) return wallets;
      const receivedText = walletText(receiver, received);
      const input = testInput(sender, {
        action: 'moved',
        category: 'Transfer',
        amountText: walletText(sender, minor),
        destinationWalletId: receiver.settings.walletId,
        destinationContext: captureWalletContext(receiver),
        destinationAmount: Number(receivedText),
        destinationAmountText: receivedText,
        transferFee: fee,
        transferFeeText: walletText(sender, fee),
        date,
      });
      return saveTransfer(sender, wallets, input).wallets ?? wallets;
    });
}

function anyBudget(): fc.Arbitrary<Change> {
  return fc
    .record({ category: fc.nat(), limit: anyMinor, period: fc.constantFrom('weekly', 'monthly'), id: fc.uuid() })
    .map((budget) => ([wallet, ...others]) => {
      if (!wallet) return [];
      const names = wallet.categories.expense;
      const category = names[budget.category % names.length] as string;
      const budgets = [...wallet.budgets, { ...budget, category, currency: wallet.settings.baseCurrency }];
      return [{ ...wallet, budgets }, ...others];
    });
}

/** Foreign amounts are typed in both currencies, which makes for awkward rates. */
function enteredMoney(wallet: Wallet, currency: string, draft: { minor: number; walletMinor: number }) {
  const { baseCurrency } = wallet.settings;
  const amountText = minorToDecimal(draft.minor, currency);
  if (currency === baseCurrency) return { currency, amountText };
  const walletAmountText = walletText(wallet, draft.walletMinor);
  const digits = [walletDigits(wallet, currency), walletDigits(wallet)] as const;
  const { rateText } = amountConversion(amountText, walletAmountText, currency, baseCurrency, ...digits);
  const exchangeRateSource = 'manual' as const;
  return {
    currency,
    amountText,
    walletAmountText,
    rateText,
    exchangeRate: Number(rateText),
    exchangeRateSource,
    rateConfirmed: true,
  };
}

function halves(money: Pick<TransactionInput, 'currency'>, minor: number, categories: readonly string[]) {
  const first = Math.floor(minor / 2);
  return [first, minor - first].map((part, index) => ({
    category: categories[index] as string,
    amountText: minorToDecimal(part, money.currency),
  }));
}

function walletText(wallet: Wallet, minor: number): string {
  return minorToDecimal(minor, wallet.settings.baseCurrency);
}
