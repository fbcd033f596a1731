/** The money of an entry that is about to be saved: amounts in both currencies, the rate, and where it came from. */
import { convertCurrencyMinor, decimalToMinor } from '../../localization/money';
import { text } from '../../localization/translate';
import { recordedBalanceAtDate } from '../balances';
import { canonicalRate, recordableRate } from '../rates/exactRates';
import { makeRateOrigin, savedRateUse, validRateUse } from '../rates/rateOrigins';
import { quoteMatchesMoney } from '../rates/referenceQuotes';
import { assertRatePolicyUse } from '../rates/savedRates';
import { walletDigits } from '../recordDigits';
import type { TransactionInput } from '../requests';
import type {
  EntryAction,
  EntryType,
  ExchangeRateSource,
  Minor,
  MoneyRecord,
  RateUse,
  ReferenceQuote,
  Transaction,
  Wallet,
} from '../types';
import { type AmountConversion, amountConversion } from './amountConversion';

export const BELOW_SMALLEST_UNIT = text('This amount is below the smallest unit in your wallet currency.');

interface MoneyRequest {
  readonly wallet: Wallet;
  readonly input: TransactionInput;
  readonly existing: Transaction | undefined;
  readonly action: EntryAction;
  readonly currency: string;
  readonly now: string;
}

export interface PreparedMoney {
  readonly type: EntryType;
  readonly money: MoneyRecord;
  /** Whether an edit left amount, currency and rate as they were. */
  readonly unchanged: boolean;
}

interface Rate {
  readonly rateText: string;
  readonly exchangeRate: number;
  readonly conversion?: AmountConversion;
}

interface RateProof {
  readonly rateUse: RateUse;
  readonly rateQuote?: ReferenceQuote;
  readonly exchangeRateSource: ExchangeRateSource;
}

/** Nothing for a new balance correction that would correct nothing. */
export function prepareMoney(request: MoneyRequest): PreparedMoney | undefined {
  const { wallet, existing, currency, now } = request;
  const { baseCurrency } = wallet.settings;
  const rate = readRate(request);
  const entered = enteredAmount(request);
  if (!entered) return undefined;
  const { type, originalAmount } = entered;
  const kept = existing && sameMoney(existing, currency, originalAmount, rate) ? existing : undefined;
  const proof = currency === baseCurrency ? undefined : proveRate(request, rate, kept);
  const digits = { baseMinorDigits: walletDigits(wallet), originalMinorDigits: walletDigits(wallet, currency) };
  const amount =
    rate.conversion?.amount ??
    kept?.amount ??
    convertCurrencyMinor(
      originalAmount,
      currency,
      baseCurrency,
      rate.rateText,
      digits.originalMinorDigits,
      digits.baseMinorDigits,
    );
  if (amount <= 0) throw new Error(BELOW_SMALLEST_UNIT);
  const money: MoneyRecord = {
    amount,
    originalAmount,
    ...digits,
    originalCurrency: currency,
    baseCurrency,
    exchangeRate: rate.exchangeRate,
    rateText: rate.rateText,
    rateUse: proof?.rateUse,
    rateQuote: proof?.rateQuote && { ...proof.rateQuote },
    exchangeRateSource: proof?.exchangeRateSource ?? 'base',
    exchangeRateTimestamp: kept?.exchangeRateTimestamp ?? now,
  };
  return { type, money, unchanged: kept !== undefined };
}

function readRate({ wallet, input, currency }: MoneyRequest): Rate {
  const { baseCurrency } = wallet.settings;
  if (currency === baseCurrency) return { rateText: '1', exchangeRate: 1 };
  const { amountText = String(input.amount), walletAmountText, rateUse } = input;
  const conversion =
    walletAmountText === undefined
      ? undefined
      : amountConversion(
          amountText,
          walletAmountText,
          currency,
          baseCurrency,
          walletDigits(wallet, currency),
          walletDigits(wallet),
        );
  if (conversion && (input.rateQuote || rateUse?.origin.kind === 'reference')) {
    throw new Error('Enter your actual amounts without a reference estimate.');
  }
  const rateText = recordableRate(
    conversion?.rateText ?? input.rateText ?? rateUse?.origin.rateText ?? input.exchangeRate,
  );
  const exchangeRate = Number(rateText);
  if (input.rateText && input.exchangeRate !== exchangeRate) throw new Error('Review the rate again.');
  return { rateText, exchangeRate, conversion };
}

function enteredAmount(request: MoneyRequest): { type: EntryType; originalAmount: Minor } | undefined {
  const { wallet, input, action, currency } = request;
  const digits = walletDigits(wallet, currency);
  const originalAmount = decimalToMinor(input.amountText ?? input.amount, currency, 'reject', digits);
  if (action === 'adjusted') return correction(request, originalAmount);
  if (originalAmount <= 0) throw new Error('Enter an amount greater than zero.');
  return { type: action === 'refunded' ? 'income' : input.type, originalAmount };
}

/** What brings the recorded balance to the one that the person stated. */
function correction({ wallet, input, existing }: MoneyRequest, stated: Minor) {
  const difference = stated - recordedBalanceAtDate(wallet, input.date, existing?.id);
  if (!Number.isSafeInteger(difference)) throw new Error('The balance correction is outside the supported range.');
  if (difference === 0) {
    if (existing) throw new Error('This correction would have no effect. Delete the existing correction instead.');
    return undefined;
  }
  const type: EntryType = difference > 0 ? 'income' : 'expense';
  return { type, originalAmount: Math.abs(difference) };
}

function sameMoney(existing: Transaction, currency: string, originalAmount: Minor, rate: Rate): boolean {
  return (
    existing.originalAmount === originalAmount &&
    existing.originalCurrency === currency &&
    canonicalRate(existing.rateText ?? existing.exchangeRate) === rate.rateText &&
    (!rate.conversion || existing.amount === rate.conversion.amount)
  );
}

/** Where the rate of a foreign amount came from. Every foreign entry has to say so. */
function proveRate(request: MoneyRequest, rate: Rate, kept: Transaction | undefined): RateProof {
  const { wallet, input, existing, currency, now } = request;
  const { baseCurrency } = wallet.settings;
  const { rateText } = rate;
  const confirmed = input.rateUse !== undefined || input.rateConfirmed === true;
  const rateUse = input.rateUse ?? (kept && keptRateUse(kept, rateText));
  if ((existing?.needsRateReview && !confirmed) || !(confirmed || input.rateQuote || kept)) {
    throw new Error('Confirm the rate and where it will be used.');
  }
  if (rateUse && !validRateUse(rateUse, currency, baseCurrency, rateText)) {
    throw new Error('Review the rate and its source again.');
  }
  const rateQuote = rateUse ? rateUse.origin.quote : input.rateQuote;
  assertQuote(request, rate, rateQuote, rateUse !== undefined);
  if (input.exchangeRateSource === 'online' && !rateQuote && !kept) {
    throw new Error('Review a reference estimate or enter the rate manually.');
  }
  const finalUse: RateUse = rateUse ?? {
    origin: makeRateOrigin(currency, baseCurrency, rateText, input.exchangeRateSource, rateQuote, now),
    retrieval: rateQuote ? 'network' : 'entered',
  };
  assertRatePolicyUse(wallet, currency, input.date, finalUse, existing?.id);
  const enteredSource = finalUse.origin.kind === 'manual' ? 'manual' : (kept ?? input).exchangeRateSource;
  return { rateUse: finalUse, rateQuote, exchangeRateSource: rateQuote ? 'online' : enteredSource };
}

function keptRateUse(kept: Transaction, rateText: string): RateUse {
  return kept.rateUse ? { ...kept.rateUse, retrieval: 'saved-entry' } : savedRateUse(kept, rateText);
}

function assertQuote(request: MoneyRequest, rate: Rate, quote: ReferenceQuote | undefined, confirmed: boolean): void {
  if (!quote) return;
  const { wallet, input, currency } = request;
  if (!quoteMatchesMoney(quote, currency, wallet.settings.baseCurrency, rate.exchangeRate)) {
    throw new Error('The reference estimate no longer matches this entry. Review the currencies, date and rate again.');
  }
  if (quote.requestedDate !== input.date && !confirmed) {
    throw new Error('This estimate is from another date. Confirm using it as a saved rate or enter your own rate.');
  }
}
