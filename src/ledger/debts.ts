import { currencyMinorDigits } from '../localization/currencies';
import { AmountError, decimalToMinor, sumMoney } from '../localization/money';
import { text } from '../localization/translate';
import { secureRandomUUID } from '../platform/crypto';
import { isCalendarDate } from './dates';
import { isPosted, nextRevision, revisionOf } from './entryFields';
import { omit } from './fields';
import { nameIssue, optionalText, safeUnicodeText } from './names';
import { walletDigits } from './recordDigits';
import { isRecord, optionalRecordField, recordIdentity, recordRevision, recordTimestamp } from './recordFields';
import type { DateKey, Debt, Minor, Timestamp, Transaction, Wallet } from './types';

export const MAX_DEBTS = 200;
export const MAX_DEBT_REPAYMENTS = 1000;
export const DEBT_INVALID = text('The saved debts are invalid. No changes were saved.');
const MEMO_CODE_POINTS = 1000;

interface DebtFields {
  readonly counterparty: string;
  readonly direction: Debt['direction'];
  readonly principalText: string;
  readonly openedOn: DateKey;
  /** Empty for none, as the memo. */
  readonly dueOn: string;
  readonly memo: string;
  readonly originEntryId?: string;
}

/** Which debt, and which state of it the sheet showed. */
interface DebtMark {
  readonly debtId: string;
  readonly revision: number;
}

export type DebtAction =
  | ({ readonly kind: 'create' } & DebtFields)
  | ({ readonly kind: 'edit' } & DebtMark & DebtFields)
  | ({ readonly kind: 'archive'; readonly archived: boolean } & DebtMark)
  | ({ readonly kind: 'link-repayment'; readonly entryId: string; readonly entryRevision: number } & DebtMark)
  | ({ readonly kind: 'unlink-repayment'; readonly entryId: string } & DebtMark);

export interface DebtSummary {
  readonly linked: readonly {
    readonly id: string;
    readonly entry?: Transaction;
    readonly available: boolean;
    readonly amountMinor: Minor;
  }[];
  readonly repaidMinor: Minor;
  readonly outstandingMinor: Minor;
  readonly overpaidMinor: Minor;
  readonly unavailableCount: number;
  readonly originUnavailable: boolean;
}

type DebtEntries = ReadonlyMap<string, Transaction>;

export function validDebts(value: unknown, currency: string, digits = currencyMinorDigits(currency)): boolean {
  if (value === undefined) return true;
  if (!Array.isArray(value) || value.length > MAX_DEBTS) return false;
  const debts: readonly Debt[] = value;
  if (!debts.every((debt) => isRecord(debt) && validDebt(debt, currency, digits))) return false;
  const links = debts.flatMap(({ repaymentEntryIds }) => repaymentEntryIds);
  return (
    new Set(debts.map(({ id }) => id)).size === debts.length &&
    links.every(recordIdentity) &&
    new Set(links).size === links.length &&
    !debts.some(({ originEntryId: origin, repaymentEntryIds }) => origin && repaymentEntryIds.includes(origin))
  );
}

function validDebt(debt: Debt, currency: string, digits: number): boolean {
  return (
    recordIdentity(debt.id) &&
    nameIssue(debt.counterparty, 'person') === undefined &&
    isDirection(debt.direction) &&
    debt.currency === currency &&
    debt.minorDigits === digits &&
    Number.isSafeInteger(debt.principalMinor) &&
    debt.principalMinor > 0 &&
    isCalendarDate(debt.openedOn) &&
    (debt.dueOn === undefined || (isCalendarDate(debt.dueOn) && debt.dueOn >= debt.openedOn)) &&
    optionalRecordField(debt.memo, (memo) => safeUnicodeText(memo, MEMO_CODE_POINTS, true)) &&
    optionalRecordField(debt.originEntryId, recordIdentity) &&
    typeof debt.archived === 'boolean' &&
    recordRevision(debt.revision) &&
    recordTimestamp(debt.createdAt) &&
    recordTimestamp(debt.updatedAt) &&
    Array.isArray(debt.repaymentEntryIds) &&
    debt.repaymentEntryIds.length <= MAX_DEBT_REPAYMENTS
  );
}

function isDirection(value: unknown): value is Debt['direction'] {
  return value === 'receivable' || value === 'payable';
}

/** Whether an entry can repay the debt or, as its origin, can be the loan itself: money the other way round. */
export function debtEntryEligible(
  debt: Pick<Debt, 'direction' | 'currency'>,
  entry: Transaction | undefined,
  origin = false,
): entry is Transaction {
  const repaysWith = debt.direction === 'receivable' ? 'income' : 'expense';
  return (
    entry !== undefined &&
    entry.baseCurrency === debt.currency &&
    isPosted(entry) &&
    entry.action !== 'adjusted' &&
    Number.isSafeInteger(entry.amount) &&
    entry.amount > 0 &&
    (entry.type === repaysWith) !== origin
  );
}

const indexes = new WeakMap<readonly Transaction[], DebtEntries>();

/** The wallet's entries by id, made anew only when one of them has changed. */
export function debtEntryIndex({ transactions }: Wallet): DebtEntries {
  const index = indexes.get(transactions) ?? new Map(transactions.map((entry) => [entry.id, entry]));
  indexes.set(transactions, index);
  return index;
}

/** Where the debt stands with its linked entries as they are now. */
export function debtSummary(debt: Debt, entries: DebtEntries): DebtSummary {
  const linked = debt.repaymentEntryIds.map((id) => {
    const entry = entries.get(id);
    const available = debtEntryEligible(debt, entry);
    return { id, ...(entry && { entry }), available, amountMinor: available ? entry.amount : 0 };
  });
  const repaidMinor = sumMoney(linked.map(({ amountMinor }) => amountMinor));
  const { originEntryId, principalMinor } = debt;
  return {
    linked,
    repaidMinor,
    outstandingMinor: Math.max(0, principalMinor - repaidMinor),
    overpaidMinor: Math.max(0, repaidMinor - principalMinor),
    unavailableCount: linked.filter(({ available }) => !available).length,
    originUnavailable: originEntryId !== undefined && !debtEntryEligible(debt, entries.get(originEntryId), true),
  };
}

export function applyDebtAction(
  wallet: Wallet,
  action: DebtAction,
  newId: () => string = secureRandomUUID,
  now: Timestamp = new Date().toISOString(),
): Wallet {
  const { baseCurrency, debts = [] } = wallet.settings;
  const digits = walletDigits(wallet);
  if (!validDebts(debts, baseCurrency, digits)) throw new Error(DEBT_INVALID);
  if (!recordTimestamp(now)) throw new Error('Choose a valid calendar date.');

  const next =
    action.kind === 'create' ? withNewDebt(wallet, action, newId, now) : withChangedDebt(wallet, action, now);
  if (!validDebts(next, baseCurrency, digits)) throw new Error(DEBT_INVALID);
  return { ...wallet, settings: { ...wallet.settings, debts: next, updatedAt: now } };
}

function withNewDebt(wallet: Wallet, fields: DebtFields, newId: () => string, now: Timestamp): Debt[] {
  const { debts = [] } = wallet.settings;
  if (debts.length >= MAX_DEBTS) throw new Error('Debt limit reached. Edit or reuse an existing debt.');
  const debt: Debt = {
    ...debtFields(wallet, fields),
    id: newId(),
    repaymentEntryIds: [],
    archived: false,
    revision: 1,
    createdAt: now,
    updatedAt: now,
  };
  return [...debts, debt];
}

function withChangedDebt(wallet: Wallet, action: Exclude<DebtAction, { kind: 'create' }>, now: Timestamp): Debt[] {
  const { debts = [] } = wallet.settings;
  const debt = debts.find(({ id }) => id === action.debtId);
  if (debt?.revision !== action.revision) throw new Error('This debt changed. Reopen it before saving.');
  const revised: Debt = { ...debt, revision: nextRevision(debt), updatedAt: now };
  const changed = changedDebt(wallet, revised, action);
  return debts.map((each) => (each === debt ? changed : each));
}

function changedDebt(wallet: Wallet, debt: Debt, action: Exclude<DebtAction, { kind: 'create' }>): Debt {
  switch (action.kind) {
    case 'edit':
      return editedDebt(wallet, debt, action);
    case 'archive':
      return { ...debt, archived: action.archived };
    case 'link-repayment':
      return withRepayment(wallet, debt, action.entryId, action.entryRevision);
    case 'unlink-repayment': {
      const repaymentEntryIds = debt.repaymentEntryIds.filter((id) => id !== action.entryId);
      if (repaymentEntryIds.length === debt.repaymentEntryIds.length) {
        throw new Error('This repayment link changed. Reopen the debt.');
      }
      return { ...debt, repaymentEntryIds };
    }
  }
}

function editedDebt(wallet: Wallet, debt: Debt, fields: DebtFields): Debt {
  if (debt.repaymentEntryIds.length > 0 && fields.direction !== debt.direction) {
    throw new Error('Remove linked repayments before changing who owes this debt.');
  }
  const edited: Debt = { ...omit(debt, ['dueOn', 'memo', 'originEntryId']), ...debtFields(wallet, fields) };
  if (debtSummary(edited, debtEntryIndex(wallet)).overpaidMinor > 0) {
    throw new AmountError('The principal cannot be lower than its linked repayments.');
  }
  return edited;
}

function withRepayment(wallet: Wallet, debt: Debt, entryId: string, entryRevision: number): Debt {
  if (debt.archived) throw new Error('Reopen this archived debt before adding repayments.');
  if (debt.repaymentEntryIds.length >= MAX_DEBT_REPAYMENTS) {
    throw new Error('This debt has reached its repayment-link limit.');
  }
  const entries = debtEntryIndex(wallet);
  const entry = entries.get(entryId);
  if (!debtEntryEligible(debt, entry) || revisionOf(entry) !== entryRevision) {
    throw new Error('This repayment entry changed. Choose a posted entry again.');
  }
  const linked = wallet.settings.debts?.some(({ repaymentEntryIds }) => repaymentEntryIds.includes(entryId));
  if (linked || debt.originEntryId === entryId) {
    throw new Error('This entry is already linked. Each repayment entry can pay one debt.');
  }
  const repaid: Debt = { ...debt, repaymentEntryIds: [...debt.repaymentEntryIds, entryId] };
  if (debtSummary(repaid, entries).overpaidMinor > 0) {
    throw new Error('This entry exceeds the outstanding debt. Choose another entry or edit the principal.');
  }
  return repaid;
}

/** What the sheet's texts say, checked in the order of its fields. */
function debtFields(wallet: Wallet, fields: DebtFields) {
  const { direction, openedOn, dueOn, originEntryId } = fields;
  if (nameIssue(fields.counterparty, 'person')) throw new Error('Enter a counterparty name of 1 to 80 characters.');
  if (!isDirection(direction)) throw new Error('Choose who owes the debt.');
  if (!isCalendarDate(openedOn) || (dueOn && !(isCalendarDate(dueOn) && dueOn >= openedOn))) {
    throw new Error('Choose valid debt dates. The due date cannot precede the opening date.');
  }
  const currency = wallet.settings.baseCurrency;
  const minorDigits = walletDigits(wallet);
  const principalMinor = decimalToMinor(fields.principalText, currency, 'typed', minorDigits);
  if (principalMinor <= 0) throw new AmountError('Enter an amount greater than zero.');
  const memo = optionalText(fields.memo, MEMO_CODE_POINTS);
  const origin = wallet.transactions.find(({ id }) => id === originEntryId);
  if (originEntryId && !debtEntryEligible({ direction, currency }, origin, true)) {
    throw new Error('Choose a posted originating entry with the opposite money direction.');
  }
  return {
    counterparty: fields.counterparty.trim(),
    direction,
    principalMinor,
    currency,
    minorDigits,
    openedOn,
    ...(dueOn && { dueOn: dueOn as DateKey }),
    ...(memo && { memo }),
    ...(originEntryId && { originEntryId }),
  };
}

/** The debts of a copied wallet, pointing at the copies of their entries. */
export function copyDebts(
  debts: readonly Debt[] | undefined,
  newId: () => string,
  mapEntryId: (id: string) => string,
): Debt[] | undefined {
  return debts?.map((debt) => ({
    ...debt,
    id: newId(),
    ...(debt.originEntryId !== undefined && { originEntryId: mapEntryId(debt.originEntryId) }),
    repaymentEntryIds: debt.repaymentEntryIds.map(mapEntryId),
  }));
}
