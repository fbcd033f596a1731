/*
 * Follows one receivable debt of 100.00 through linking, editing, archiving and validation. The
 * wallet is built once through applyDebtAction and shared by the tests, which is possible because
 * each action returns a new wallet and leaves the old one as it was. Small helpers read the debt
 * back and fill in its id and revision, so a test states just what matters to it.
 */
import { expect, test } from 'vitest';
import { applyDebtAction, type DebtAction, debtEntryIndex, debtSummary, MAX_DEBTS, validDebts } from './debts';
import { TEST_TIME, testEntry, testWallet } from './testing/records';
import type { Debt, Transaction, Wallet } from './types';

/**
 * The spaces around the name are there to be trimmed. The empty due date and memo mean that there
 * is none.
 */
const create: Extract<DebtAction, { kind: 'create' }> = {
  kind: 'create',
  counterparty: ' Neighbour ',
  direction: 'receivable',
  principalText: '100',
  openedOn: '2025-03-01',
  dueOn: '',
  memo: '',
};
const income = (id: string, amount: number, fields: Partial<Transaction> = {}) =>
  testEntry({ id, amount, type: 'income', category: 'Salary', ...fields });
const lent = testEntry({ id: 'lent', amount: 10_000 });
/**
 * Amounts are in minor units: 6000 and 4000 together repay the 10,000 exactly, and 4001 is one too
 * many after the first. The last two entries can never be linked, one because it waits for
 * confirmation, the other because it is an adjustment. The id and the time are passed in to make
 * the result predictable.
 */
const wallet = applyDebtAction(
  testWallet(
    {},
    {
      transactions: [
        lent,
        income('first', 6000),
        income('rest', 4000),
        income('more', 4001),
        income('waiting', 100, { status: 'pending_confirmation' }),
        income('correction', 100, { action: 'adjusted' }),
      ],
    },
  ),
  { ...create, originEntryId: 'lent' },
  () => 'debt',
  TEST_TIME,
);
const debtOf = (target: Wallet) => target.settings.debts?.[0] as Debt;
const summaryOf = (target: Wallet) => debtSummary(debtOf(target), debtEntryIndex(target));
/**
 * The present revision is filled in before the action is spread, so a case can override it with a
 * stale one.
 */
const act = (target: Wallet, action: object) =>
  applyDebtAction(target, { debtId: 'debt', revision: debtOf(target).revision, ...action } as DebtAction);
const link = (target: Wallet, entryId: string, fields: object = {}) =>
  act(target, { kind: 'link-repayment', entryId, entryRevision: 1, ...fields });

test('a debt is repaid by the entries linked to it, as they are now', () => {
  expect(debtOf(wallet)).toEqual({
    counterparty: 'Neighbour',
    direction: 'receivable',
    principalMinor: 10_000,
    currency: 'EUR',
    minorDigits: 2,
    openedOn: '2025-03-01',
    originEntryId: 'lent',
    id: 'debt',
    repaymentEntryIds: [],
    archived: false,
    revision: 1,
    createdAt: TEST_TIME,
    updatedAt: TEST_TIME,
  });
  const repaid = link(link(wallet, 'first'), 'rest');
  expect(summaryOf(repaid)).toMatchObject({ repaidMinor: 10_000, outstandingMinor: 0, originUnavailable: false });
  // Deleting entries leaves their links in the debt. Only the 4000 of "rest" still counts, so 6000
  // is outstanding again; "first" is the one unavailable repayment, and the missing loan is
  // reported separately.
  const deleted = { ...repaid, transactions: repaid.transactions.filter(({ id }) => id !== 'first' && id !== 'lent') };
  expect(summaryOf(deleted)).toMatchObject({ outstandingMinor: 6000, unavailableCount: 1, originUnavailable: true });
  const unlinked = act(repaid, { kind: 'unlink-repayment', entryId: 'first' });
  expect(summaryOf(unlinked).outstandingMinor).toBe(6000);
});

// Each row holds a name, the wallet to start from, the action and the start of the message
// expected. Rows that link "first" beforehand need a repaid amount of 6000: then 4001 exceeds the
// remaining 4000, and a principal of 59.99 falls below the 60.00 repaid.
test.each<[string, Wallet, object, string]>([
  [
    'too large a repayment',
    link(wallet, 'first'),
    { kind: 'link-repayment', entryId: 'more' },
    'This entry exceeds the outstanding debt.',
  ],
  [
    'a linked entry',
    link(wallet, 'first'),
    { kind: 'link-repayment', entryId: 'first' },
    'This entry is already linked.',
  ],
  ['the loan itself', wallet, { kind: 'link-repayment', entryId: 'lent' }, 'This repayment entry changed.'],
  ['an entry that waits', wallet, { kind: 'link-repayment', entryId: 'waiting' }, 'This repayment entry changed.'],
  ['a correction', wallet, { kind: 'link-repayment', entryId: 'correction' }, 'This repayment entry changed.'],
  [
    'an entry edited since',
    wallet,
    { kind: 'link-repayment', entryId: 'first', entryRevision: 2 },
    'This repayment entry changed.',
  ],
  [
    'an archived debt',
    act(wallet, { kind: 'archive', archived: true }),
    { kind: 'link-repayment', entryId: 'first' },
    'Reopen this archived debt',
  ],
  ['a stale sheet', wallet, { kind: 'archive', archived: true, revision: 2 }, 'This debt changed.'],
  [
    'a principal below what was repaid',
    link(wallet, 'first'),
    { ...create, kind: 'edit', principalText: '59.99' },
    'The principal cannot be lower',
  ],
  [
    'another direction',
    link(wallet, 'first'),
    { ...create, kind: 'edit', direction: 'payable' },
    'Remove linked repayments',
  ],
  [
    'an origin of the wrong kind',
    wallet,
    { ...create, kind: 'edit', originEntryId: 'first' },
    'Choose a posted originating entry',
  ],
  [
    'a due date before the opening',
    wallet,
    { ...create, kind: 'edit', dueOn: '2025-02-28' },
    'Choose valid debt dates.',
  ],
  [
    'no name',
    wallet,
    { ...create, kind: 'edit', counterparty: ' ' },
    'Enter a counterparty name of 1 to 80 characters.',
  ],
])('refuses %s', (_, target, action, message) => {
  // Test entries are at revision 1, which is the default here; the row about an edited entry
  // overrides it with 2.
  expect(() => act(target, { entryRevision: 1, ...action })).toThrow(message);
});

test('an edit empties what was emptied and keeps the links, and what only a later version knows', () => {
  // The field interest is unknown to this code and has to survive both edits below.
  const later = { ...debtOf(wallet), interest: '2.5' };
  const known = { ...wallet, settings: { ...wallet.settings, debts: [later] } };
  // A due date on the opening day itself is accepted; the table above refuses the day before it.
  const noted = act(known, { ...create, kind: 'edit', memo: 'Bike', dueOn: '2025-03-01', originEntryId: 'lent' });
  expect(debtOf(noted)).toMatchObject({ memo: 'Bike', dueOn: '2025-03-01' });
  const emptied = debtOf(act(link(noted, 'first'), { ...create, kind: 'edit' }));
  // The key itself must be gone, which a comparison with undefined would not show.
  expect(Object.keys(emptied)).not.toContain('memo');
  // Creating gives revision 1, and the first edit, the link and the second edit each add one,
  // which makes 4.
  expect(emptied).toMatchObject({ repaymentEntryIds: ['first'], revision: 4, interest: '2.5' });
});

test('a debt with the greatest revision there is, as forged backups may have it, can still be changed', () => {
  // One more would no longer be a safe integer, so the revision stays where it is while the change
  // still goes through.
  const forged = { ...debtOf(wallet), revision: Number.MAX_SAFE_INTEGER };
  const known = { ...wallet, settings: { ...wallet.settings, debts: [forged] } };
  expect(debtOf(act(known, { kind: 'archive', archived: true }))).toEqual({
    ...forged,
    archived: true,
    updatedAt: expect.any(String),
  });
});

test('a list of debts that no action could have made is invalid', () => {
  const debt = debtOf(link(wallet, 'first'));
  const twin = { ...debt, id: 'twin' };
  expect(validDebts([debt], 'EUR')).toBe(true);
  // Among these are a repeated id, two debts that share the repayment "first", and a debt whose
  // origin is also its repayment.
  const lists = [
    null,
    [null],
    [debt, debt],
    [debt, twin],
    [{ ...debt, originEntryId: 'first' }],
    Array(MAX_DEBTS + 1).fill(debt),
  ];
  for (const list of lists) expect(validDebts(list, 'EUR')).toBe(false);
  // The debt was stored with two minor digits, so the list that passed above fails when three are
  // expected.
  expect(validDebts([debt], 'EUR', 3)).toBe(false);
});
