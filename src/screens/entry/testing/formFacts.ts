import { recordedBalanceAtDate } from '../../../ledger/balances';
import { entryAction, isPosted } from '../../../ledger/entryFields';
import type { TestVault } from '../../../ledger/testing/TestVault';
import type { Transaction } from '../../../ledger/types';
import { currencyMinorDigits } from '../../../localization/currencies';
import { typedNumber } from '../../../ui/inputs/typedNumber';
import {
  choosesCategory,
  countsAtOnce,
  destinationCurrency,
  entryCurrency,
  entryType,
  hasOtherSide,
} from '../draft/draftMeaning';
import { entryConversion } from '../draft/entryConversion';
import { NEW_CATEGORY } from '../draft/entryDraft';
import type { TypedEntry } from './TypedEntry';

/** What a person reads on the form, ... */
export function shownFacts(entry: TypedEntry) {
  const { draft, context } = entry;
  const { conversion } = entryConversion(draft, context);
  const { action, category, newCategory } = draft;
  const arrives = hasOtherSide(draft, context) ? destinationCurrency(draft, context) : undefined;
  return {
    action,
    type: action === 'adjusted' ? undefined : entryType(draft, context),
    name: draft.name.trim(),
    note: draft.memo.trim(),
    date: draft.date,
    paid: countsAtOnce(draft, context),
    category: choosesCategory(draft) ? (category === NEW_CATEGORY ? newCategory?.name : category) : undefined,
    money: sentMoney(entry),
    inWallet: conversion?.amount,
    rate: conversion?.rateText,
    arrives: arrives && money(typedNumber(draft.destinationAmountText, context), arrives),
  };
}

/** ... and the same about an entry that was saved. */
export function storedFacts(vault: TestVault, entry: Transaction): ReturnType<typeof shownFacts> {
  const { wallet } = vault.snapshot;
  const action = entryAction(entry);
  const foreign = entry.originalCurrency !== entry.baseCurrency;
  const isOther = ({ id, ...leg }: Transaction) =>
    leg.action === 'moved' && id !== entry.id && leg.transferGroupId === entry.transferGroupId;
  const other = entry.linkedWalletId ? vault.wallet(entry.linkedWalletId).transactions.find(isOther) : undefined;
  return {
    action,
    type: action === 'adjusted' ? undefined : entry.type,
    name: entry.title,
    note: entry.memo?.trim() ?? '',
    date: entry.date,
    paid: isPosted(entry),
    category: choosesCategory({ action }) ? entry.category : undefined,
    money: action === 'adjusted' ? [recordedBalanceAtDate(wallet, entry.date), entry.originalCurrency] : moneyOf(entry),
    inWallet: foreign ? entry.amount : undefined,
    rate: foreign ? entry.rateText : undefined,
    arrives: other && moneyOf(other),
  };
}

type Money = readonly [minor: number, currency: string];

const moneyOf = ({ originalAmount, originalCurrency }: Transaction): Money => [originalAmount, originalCurrency];

/** Where what arrives and the fee are all that left, the fee is told in it. */
function sentMoney({ draft, context }: TypedEntry): Money {
  const currency = entryCurrency(draft, context);
  const typed = (field: 'amountText' | 'destinationAmountText' | 'transferFeeText') =>
    money(typedNumber(draft[field], context), currency);
  const [[sent], [received], [fee]] = [typed('amountText'), typed('destinationAmountText'), typed('transferFeeText')];
  const currencies = new Set([currency, context.wallet.settings.baseCurrency, destinationCurrency(draft, context)]);
  const holdsFee = hasOtherSide(draft, context) && currencies.size === 1 && sent - fee === received;
  return [holdsFee ? received : sent, currency];
}

function money(text: string, currency: string): Money {
  return [Math.round(Number(text) * 10 ** currencyMinorDigits(currency)), currency];
}
