/*
 * Checks the paging and the choice of entries that can be linked to a debt. A helper builds a
 * wallet through applyDebtAction itself, so the debt has the form that the real action gives it,
 * and the tests then ask for pages of that wallet.
 */
import { expect, test } from 'vitest';
import { addCalendarDays } from './dates';
import { originCandidates, repaymentCandidates } from './debtCandidates';
import { applyDebtAction } from './debts';
import { testEntry, testWallet } from './testing/records';
import type { Debt, Transaction, Wallet } from './types';

/** A wallet in which somebody owes 500.00, and has paid back on so many days. Scheduled entries stand oldest first. */
function lentMoney(repayments: number): { readonly wallet: Wallet; readonly debt: Debt } {
  // One repayment a day from 2 March, so a higher index means a newer entry: of 21, back-20 is the
  // newest and back-0 the oldest.
  const received = Array.from({ length: repayments }, (_, index) =>
    testEntry({ id: `back-${index}`, type: 'income', date: addCalendarDays('2025-03-02', index) }),
  );
  const lent = testEntry({ id: 'lent', amount: 50_000 });
  const wallet = applyDebtAction(testWallet({}, { transactions: [lent, ...received] }), {
    kind: 'create',
    counterparty: 'Ines',
    direction: 'receivable',
    principalText: '500',
    openedOn: '2025-03-01',
    dueOn: '',
    memo: '',
    originEntryId: 'lent',
  });
  return { wallet, debt: wallet.settings.debts?.[0] as Debt };
}

test('a page has 20 entries, the newest first, and tells whether another one follows', () => {
  const { wallet, debt } = lentMoney(21);
  const first = repaymentCandidates(wallet, debt, 0);
  const second = repaymentCandidates(wallet, debt, 20);
  expect([first.entries[0]?.id, first.entries.length, first.hasNext]).toEqual(['back-20', 20, true]);
  expect([second.entries.map(({ id }) => id), second.hasNext]).toEqual([['back-0'], false]);
  // Exactly 20 entries fill one page with none to follow; it is the 21st that sets hasNext.
  expect(repaymentCandidates(lentMoney(20).wallet, debt, 0).hasNext).toBe(false);
});

test('when the last entry of a page is linked, the page before it is shown', () => {
  const { wallet, debt } = lentMoney(21);
  const linked = applyDebtAction(wallet, {
    kind: 'link-repayment',
    debtId: debt.id,
    revision: 1,
    entryId: 'back-0',
    entryRevision: 1,
  });
  // Linking back-0 leaves 20 candidates, so offset 20 lies past the end. The last page now starts
  // at floor(19 / 20) * 20 = 0, and the page reports that offset instead of the one asked for.
  const page = repaymentCandidates(linked, linked.settings.debts?.[0] as Debt, 20);
  expect([page.offset, page.entries.length, page.hasNext]).toEqual([0, 20, false]);
});

test('what repays a debt or began it repays no other, and a loan goes the other way', () => {
  const { wallet, debt } = lentMoney(1);
  const ids = (entries: readonly Transaction[]) => entries.map(({ id }) => id);
  // Turned into a payable debt, it no longer fits the income entry back-0, and "lent" is ruled out
  // as its origin.
  expect(ids(repaymentCandidates(wallet, { ...debt, direction: 'payable' }, 0).entries)).toEqual([]);
  // Origins run opposite to repayments: "lent" can begin a receivable, and the income can begin a
  // payable.
  expect(ids(originCandidates(wallet, 'receivable', 0).entries)).toEqual(['lent']);
  expect(ids(originCandidates(wallet, 'payable', 0).entries)).toEqual(['back-0']);
});
