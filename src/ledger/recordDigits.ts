/*
 * Finds which currencies a wallet touches and how many minor digits a record's amounts have. A
 * digit count stored on the record wins, and the wallet's precision setting fills in when there is
 * none. Either way currencyMinorDigits gets the last word, even when no count was found.
 */
import { currencyMinorDigits, precisionDigits } from '../localization/currencies';
import type { MoneyRecord, Wallet } from './types';

type BaseMoney = Pick<MoneyRecord, 'baseCurrency' | 'baseMinorDigits'>;
type OriginalMoney = Pick<MoneyRecord, 'originalCurrency' | 'originalMinorDigits'>;

export function walletCurrencies(wallet: Wallet): string[] {
  const codes = new Set([wallet.settings.baseCurrency]);
  const addRecord = (record: MoneyRecord) => codes.add(record.baseCurrency).add(record.originalCurrency);
  for (const budget of wallet.budgets) codes.add(budget.currency);
  wallet.transactions.forEach(addRecord);
  for (const rule of wallet.recurringEntries) {
    addRecord(rule);
    rule.priceChanges?.forEach(addRecord);
  }
  for (const pair of Object.keys(wallet.settings.cachedRates ?? {})) {
    // The key EUR/USD adds both EUR and USD; the set drops codes that budgets or records already
    // brought.
    for (const code of pair.split('/')) codes.add(code);
  }
  return [...codes].sort();
}

export function walletDigits(wallet: Wallet, code: string = wallet.settings.baseCurrency): number {
  return precisionDigits(wallet.settings.currencyPrecision, code);
}

export function recordBaseDigits(record: BaseMoney, wallet?: Wallet): number {
  // A stored 0 is an answer too: ?? passes on to the wallet only from null or undefined.
  const digits = record.baseMinorDigits ?? (wallet && walletDigits(wallet, record.baseCurrency));
  return currencyMinorDigits(record.baseCurrency, digits);
}

export function recordOriginalDigits(record: OriginalMoney, wallet?: Wallet): number {
  const digits = record.originalMinorDigits ?? (wallet && walletDigits(wallet, record.originalCurrency));
  return currencyMinorDigits(record.originalCurrency, digits);
}
