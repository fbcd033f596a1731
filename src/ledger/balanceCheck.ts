import { decimalToMinor } from '../localization/money';
import { text } from '../localization/translate';
import { textDigest } from '../platform/digest';
import { recordedBalanceAtDate } from './balances';
import { dateKey, isCalendarDate } from './dates';
import { CORRECTION_CATEGORY, prepareTransaction } from './entries/prepare';
import { isPosted } from './entryFields';
import { ListMemory } from './listMemory';
import { walletDigits } from './recordDigits';
import type { TransactionInput } from './requests';
import type { DateKey, Minor, Reconciliation, Transaction, Wallet } from './types';
import { captureWalletContext } from './walletContext';

/** Stored with every correction that a check has made. */
export const CHECK_NOTE = text('Created when checking the recorded balance.');

export interface ReconciliationPreview {
  readonly target: Minor;
  readonly recorded: Minor;
  readonly difference: Minor;
}

/** The balance that the person verified, beside the one that the entries give for that day. */
export function reconciliationPreview(
  wallet: Wallet,
  amountText: string,
  date: DateKey,
  today: DateKey = dateKey(new Date()),
): ReconciliationPreview {
  if (!isCalendarDate(date) || date > today) throw new Error('Choose today or an earlier valid date.');
  const target = decimalToMinor(amountText, wallet.settings.baseCurrency, 'typed', walletDigits(wallet));
  const recorded = recordedBalanceAtDate(wallet, date);
  const difference = target - recorded;
  if (!Number.isSafeInteger(difference)) throw new Error('This balance is outside the supported range.');
  return { target, recorded, difference };
}

/** Corrects what is left of a difference with one dated entry, and remembers what was checked. */
export function reconcileWallet(
  wallet: Wallet,
  amountText: string,
  date: DateKey,
  today: DateKey = dateKey(new Date()),
): Wallet {
  const { target } = reconciliationPreview(wallet, amountText, date, today);
  const correction = prepareTransaction(wallet, correctionRequest(wallet, amountText, date), undefined, today);
  const transactions = correction ? [correction, ...wallet.transactions] : wallet.transactions;
  const checkedAt = new Date().toISOString();
  const corrected = { ...wallet, transactions };
  const lastReconciliation: Reconciliation = {
    date,
    amount: target,
    checkedAt,
    ...(correction && { correctionId: correction.id }),
    basisHash: basisHash(corrected, date),
  };
  return { ...corrected, settings: { ...wallet.settings, updatedAt: checkedAt, lastReconciliation } };
}

/** The owner says what the wallet started with. */
export function confirmOpeningBalance(wallet: Wallet, openingBalance: Minor): Wallet {
  const settings = { ...wallet.settings, openingBalanceConfirmed: true, updatedAt: new Date().toISOString() };
  return { ...wallet, openingBalance, settings };
}

/** Asks for the entry that brings the balance to the verified amount; nothing comes of it when the two agree. */
function correctionRequest(wallet: Wallet, amountText: string, date: DateKey): TransactionInput {
  return {
    walletContext: captureWalletContext(wallet),
    status: 'posted',
    name: CORRECTION_CATEGORY,
    category: CORRECTION_CATEGORY,
    action: 'adjusted',
    type: 'income',
    amount: 0,
    amountText,
    currency: wallet.settings.baseCurrency,
    exchangeRate: 1,
    exchangeRateSource: 'base',
    date,
    memo: CHECK_NOTE,
  };
}

/** "changed" when anything that the last check covered is no longer as it was; "untracked" for older checks. */
export function reconciliationStatus(wallet: Wallet): 'none' | 'untracked' | 'changed' | 'current' {
  const check = wallet.settings.lastReconciliation;
  if (!check) return 'none';
  if (!check.basisHash) return 'untracked';
  return basisHash(wallet, check.date) === check.basisHash ? 'current' : 'changed';
}

/** The last check for a copy of the wallet, whose entries have new ids. What had changed since the check stays changed. */
export function copiedReconciliation(
  source: Wallet,
  copy: Wallet,
  copiedId: (entryId: string) => string,
): Reconciliation | undefined {
  const check = source.settings.lastReconciliation;
  if (!check) return undefined;
  return {
    ...check,
    ...(check.correctionId && { correctionId: copiedId(check.correctionId) }),
    ...(reconciliationStatus(source) === 'current' && { basisHash: basisHash(copy, check.date) }),
  };
}

const knownHashes = new ListMemory<Transaction, { readonly basis: string; readonly hash: string }>();

/** A digest of all that a balance rests on, taken again only when something that it covers has changed. */
function basisHash({ transactions, openingBalance, settings }: Wallet, date: DateKey): string {
  const basis = `${settings.baseCurrency} ${openingBalance} ${date}`;
  const isCovered = (entry: Transaction) => entry.date <= date && isPosted(entry);
  const change = knownHashes.recall(transactions);
  if (change?.known.basis === basis && !change.added.some(isCovered) && !change.removed.some(isCovered)) {
    return change.known.hash;
  }
  // The text is part of the stored form.
  const covered = transactions.filter(isCovered).sort(byId).map(balanceFields);
  const hash = textDigest(JSON.stringify(['balance-check-v1', settings.baseCurrency, openingBalance, covered]));
  knownHashes.keep(transactions, { basis, hash });
  return hash;
}

function byId(a: Transaction, b: Transaction): number {
  return a.id < b.id ? -1 : a.id > b.id ? 1 : 0;
}

function balanceFields(entry: Transaction): readonly unknown[] {
  const { id, date, type, amount, originalAmount, originalCurrency, baseCurrency, exchangeRate } = entry;
  return [id, date, type, amount, originalAmount, originalCurrency, baseCurrency, exchangeRate];
}
