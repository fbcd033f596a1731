/** Wallets that people could have: everything in them was entered through the ledger's own operations. */
import * as fc from 'fast-check';
import { minorToDecimal } from '../../localization/money';
import { applyCategoryAction } from '../categories/actions';
import { currentCategoryName } from '../categories/identities';
import { sharedCategoryItems } from '../categories/sharedCategories';
import { addCalendarDays } from '../dates';
import { amountConversion } from '../entries/amountConversion';
import { applyTransactionInput } from '../entries/applyTransactionInput';
import { saveTransfer } from '../entries/transfers';
import { walletDigits } from '../recordDigits';
import { materializeRecurringEntries } from '../recurring/catchUp';
import { replaceRecurringRules, scheduleRecurringPrice, setRecurringActive } from '../recurring/schedules';
import type { TransactionInput } from '../requests';
import type { DateKey, RecurringRule, Wallet } from '../types';
import { captureWalletContext } from '../walletContext';
import { deepFreeze } from './deepFreeze';
import { testInput, testWallet } from './records';

type Change = (wallets: readonly Wallet[]) => readonly Wallet[];

const CURRENCIES = ['EUR', 'JPY', 'KWD'];
const anyMinor = fc.oneof(fc.integer({ min: 1, max: 500_000 }), fc.integer({ min: 1, max: 9 }));
/** Names become keys of maps, so they include keys that every object seems to have. */
const anyCategory = fc.constantFrom(
  'Groceries',
  'Eating out',
  'Salary',
  'constructor',
  '__proto__',
  'Café ☕',
  'طعام',
  'Transfer',
);
const anyDate: fc.Arbitrary<DateKey> = fc
  .integer({ min: 0, max: 900 })
  .map((days) => addCalendarDays('2024-01-31', days));
const anyMemo = fc.constantFrom(undefined, 'Two lines\nand a "quote"', 'ملاحظة');
const anyRepeat = fc.constantFrom<Pick<TransactionInput, 'recurringFrequency' | 'recurringInterval'>>(
  { recurringFrequency: 'daily' },
  { recurringFrequency: 'monthly' },
  { recurringFrequency: 'yearly' },
  { recurringFrequency: 'custom', recurringInterval: { unit: 'week', count: 3 } },
);

/**
 * One to three wallets in different currencies, some of them overdrawn from the start, with entries, splits, schedules
 * and what these recorded, transfers, corrections and categories that were renamed or merged.
 */
export const anyWallets: fc.Arbitrary<readonly Wallet[]> = fc
  .tuple(
    fc.array(fc.integer({ min: -500_000, max: 500_000 }), { minLength: 1, maxLength: CURRENCIES.length }),
    fc.array(
      fc.oneof(
        { weight: 5, arbitrary: anyEntry() },
        { weight: 2, arbitrary: anyTransfer() },
        { weight: 2, arbitrary: anyScheduleChange() },
        { weight: 1, arbitrary: anyCategoryChange() },
        { weight: 1, arbitrary: anyBudget() },
      ),
      { maxLength: 12 },
    ),
  )
  .map(([openingBalances, changes]) =>
    changes.reduce<readonly Wallet[]>((wallets, change) => change(deepFreeze(wallets)), openingBalances.map(newWallet)),
  );

function newWallet(openingBalance: number, index: number): Wallet {
  const baseCurrency = CURRENCIES[index] as string;
  return testWallet({ walletId: `wallet-${baseCurrency}`, baseCurrency, walletName: baseCurrency }, { openingBalance });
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
      repeats: fc.option(anyRepeat, { nil: undefined, freq: 3 }),
      memo: anyMemo,
      date: anyDate,
      status: fc.constantFrom('posted', 'pending_confirmation'),
    })
    .map((draft) => (wallets) => {
      const index = draft.wallet % wallets.length;
      const wallet = wallets[index] as Wallet;
      const { action, memo, date, status } = draft;
      const [category, otherCategory] = [draft.category, draft.otherCategory].map((name) =>
        currentCategoryName(wallet, action === 'received' ? 'income' : 'expense', name),
      ) as [string, string];
      const correction = action === 'adjusted';
      const money = enteredMoney(wallet, correction ? wallet.settings.baseCurrency : draft.currency, draft);
      const repeats = action === 'spent' || action === 'received' ? draft.repeats : undefined;
      const splittable = !correction && !repeats && category !== otherCategory && draft.minor > 1;
      const input = testInput(wallet, {
        ...money,
        ...repeats,
        action,
        type: action === 'spent' ? 'expense' : 'income',
        category: correction ? 'Balance correction' : category,
        date: correction ? '2024-01-31' : date,
        status,
        memo,
        splits: splittable ? halves(money, draft.minor, [category, otherCategory]) : undefined,
      });
      return wallets.with(index, applyTransactionInput(wallet, input).wallet);
    });
}

function anyTransfer(): fc.Arbitrary<Change> {
  return fc
    .record({ from: fc.nat(2), minor: anyMinor, received: anyMinor, fee: fc.nat(500), memo: anyMemo, date: anyDate })
    .map(({ from, minor, received, fee, memo, date }) => (wallets) => {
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
        memo,
        date,
      });
      return saveTransfer(sender, wallets, input).wallets ?? wallets;
    });
}

/** A schedule gets dearer or pauses, or the wallet records what has come due. */
function anyScheduleChange(): fc.Arbitrary<Change> {
  return fc
    .record({ wallet: fc.nat(2), change: fc.constantFrom('price', 'pause', 'catch up'), minor: anyMinor })
    .map(({ wallet: place, change, minor }) => (wallets) => {
      const index = place % wallets.length;
      const wallet = wallets[index] as Wallet;
      const [rule, ...others] = wallet.recurringEntries;
      if (!rule) return wallets;
      const soon = addCalendarDays(rule.nextDate, 35);
      const changes = {
        price: () => replaceRecurringRules(wallet, [dearerFrom(soon, rule, minor), ...others]),
        pause: () => replaceRecurringRules(wallet, [setRecurringActive(rule, !rule.active, soon), ...others]),
        'catch up': () => materializeRecurringEntries(wallet, soon),
      };
      return wallets.with(index, changes[change]());
    });
}

function dearerFrom(date: DateKey, rule: RecurringRule, minor: number): RecurringRule {
  return scheduleRecurringPrice(rule, minorToDecimal(rule.originalAmount + minor, rule.originalCurrency), date);
}

function anyCategoryChange(): fc.Arbitrary<Change> {
  return fc
    .record({ from: fc.nat(), to: fc.nat(), name: fc.constantFrom(undefined, 'Odds', 'Ends') })
    .map(({ from, to, name }) => ([wallet, ...others]) => {
      if (!wallet) return [];
      const items = sharedCategoryItems(wallet);
      const [source, target] = [from, to].map((seed) => items[seed % items.length]);
      if (!source || !target || source === target || items.some((item) => item.name === name))
        return [wallet, ...others];
      const action = name
        ? ({ kind: 'rename', id: source.id, name } as const)
        : ({ kind: 'merge', id: source.id, targetId: target.id } as const);
      return [applyCategoryAction(wallet, { ...action, shared: true, basis: JSON.stringify(wallet) }), ...others];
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
