/** What the minor units of a wallet mean: 1234 is 12.34 with two decimal places and 1.234 with three. */
import {
  assertCurrencyPrecision,
  type CurrencyPrecision,
  currencyMinorDigits,
  legacyRuntimeMinorDigits,
  standardCurrencyPrecision,
} from '../localization/currencies';
import { completeRecords, everyRecord, ListMemory } from './listMemory';
import { mapRecords } from './mapRecords';
import { admitRateMeaning } from './rates/rateOrigins';
import { walletCurrencies, walletDigits } from './recordDigits';
import type { MoneyRecord, RecurringRule, Transaction, Wallet } from './types';

/** Wallets that agree with their precision. They never change, so they still do. */
const agreeingWallets = new WeakSet<Wallet>();
const agreeingEntries = new ListMemory<Transaction, CurrencyPrecision | null>();
const stampedEntries = new ListMemory<Transaction, CurrencyPrecision>();

/**
 * The wallet with its precision written down, and on every money record the digits it was saved with. Digits that a
 * record already has are never changed: where they disagree, the wallet is refused.
 */
export function pinWalletPrecision(
  wallet: Wallet,
  precision: CurrencyPrecision = wallet.settings.currencyPrecision ?? standardCurrencyPrecision(),
): Wallet {
  assertCurrencyPrecision(precision);
  const stamp = <T extends MoneyRecord>(record: T) => stampedRecord(record, precision);
  const transactions = completeRecords(stampedEntries, wallet.transactions, precision, stamp);
  const recurringEntries = mapRecords(wallet.recurringEntries, (rule) => stampedRule(rule, stamp));
  const unchanged =
    precision === wallet.settings.currencyPrecision &&
    transactions === wallet.transactions &&
    recurringEntries === wallet.recurringEntries;
  const pinned = unchanged
    ? wallet
    : { ...wallet, settings: { ...wallet.settings, currencyPrecision: precision }, transactions, recurringEntries };
  assertWalletPrecision(pinned);
  return pinned;
}

/** A wallet from before precision was recorded means what this device's own currency data says. */
export function pinLocalWalletPrecision(wallet: Wallet): Wallet {
  if (wallet.settings.currencyPrecision) return pinWalletPrecision(wallet);
  const overrides = Object.fromEntries(walletCurrencies(wallet).map((code) => [code, legacyRuntimeMinorDigits(code)]));
  return pinWalletPrecision(wallet, { version: 1, origin: 'legacy-device', overrides });
}

export function assertWalletPrecision(wallet: Wallet): void {
  if (agreeingWallets.has(wallet)) return;
  const precision = wallet.settings.currencyPrecision;
  if (precision !== undefined) assertCurrencyPrecision(precision);
  const agrees = (record: MoneyRecord) => agreesWithPrecision(record, precision);
  const allAgree =
    everyRecord(agreeingEntries, wallet.transactions, precision ?? null, agrees) &&
    wallet.recurringEntries.every((rule) => agrees(rule) && (rule.priceChanges ?? []).every(agrees));
  if (!allAgree) {
    throw new Error('The saved decimal settings disagree with these records. No amounts were changed.');
  }
  agreeingWallets.add(wallet);
}

/** Amounts of two wallets can be put together only where they mean the same. */
export function assertCompatibleWalletPrecision(first: Wallet, second: Wallet): void {
  const shared = new Set(walletCurrencies(second));
  for (const code of walletCurrencies(first)) {
    if (shared.has(code) && walletDigits(first, code) !== walletDigits(second, code)) {
      throw new Error('These wallets use different decimal settings. Add the backup as a separate wallet instead.');
    }
  }
}

/** Whether a record's amounts can stand in a wallet and mean there what they were saved as. */
export function fitsMoneyOf({ settings }: Pick<Wallet, 'settings'>, record: MoneyRecord): boolean {
  return record.baseCurrency === settings.baseCurrency && agreesWithPrecision(record, settings.currencyPrecision);
}

function stampedRecord<T extends MoneyRecord>(record: T, { overrides }: CurrencyPrecision): T {
  const { baseCurrency, originalCurrency } = record;
  const baseMinorDigits = record.baseMinorDigits ?? currencyMinorDigits(baseCurrency, overrides[baseCurrency]);
  const originalMinorDigits =
    record.originalMinorDigits ?? currencyMinorDigits(originalCurrency, overrides[originalCurrency]);
  const complete = baseMinorDigits === record.baseMinorDigits && originalMinorDigits === record.originalMinorDigits;
  return admitRateMeaning(complete ? record : { ...record, baseMinorDigits, originalMinorDigits });
}

function stampedRule(rule: RecurringRule, stamp: <T extends MoneyRecord>(record: T) => T): RecurringRule {
  const stamped = stamp(rule);
  if (!rule.priceChanges) return stamped;
  const priceChanges = mapRecords(rule.priceChanges, stamp);
  return priceChanges === rule.priceChanges ? stamped : { ...stamped, priceChanges };
}

/** Without a precision only the currencies and the digits themselves are judged. */
function agreesWithPrecision(record: MoneyRecord, precision: CurrencyPrecision | undefined): boolean {
  const { baseCurrency, originalCurrency, baseMinorDigits, originalMinorDigits } = record;
  const base = currencyMinorDigits(baseCurrency, precision?.overrides[baseCurrency]);
  const original = currencyMinorDigits(originalCurrency, precision?.overrides[originalCurrency]);
  const agrees =
    currencyMinorDigits(baseCurrency, baseMinorDigits ?? base) === base &&
    currencyMinorDigits(originalCurrency, originalMinorDigits ?? original) === original;
  return agrees || !precision;
}
