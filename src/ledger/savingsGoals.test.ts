import { expect, test } from 'vitest';
import {
  applyGoalAction,
  copySavingsGoals,
  type GoalAction,
  goalAllocated,
  goalFunds,
  MAX_GOAL_CONTRIBUTIONS,
  validSavingsGoals,
} from './savingsGoals';
import { TEST_TIME, testWallet } from './testing/records';
import type { SavingsGoal, Wallet } from './types';

const walletWith = (openingBalance: number) =>
  ['Bike', 'Trip'].reduce(
    (wallet, name) => applyGoalAction(wallet, { kind: 'create', name, targetText: '400' }, () => name, TEST_TIME),
    testWallet({}, { openingBalance }),
  );
const goalOf = (wallet: Wallet, id = 'Bike') =>
  wallet.settings.savingsGoals?.find((goal) => goal.id === id) as SavingsGoal;
const act = (wallet: Wallet, action: object, goalId = 'Bike') =>
  applyGoalAction(wallet, { goalId, revision: goalOf(wallet, goalId).revision, ...action } as GoalAction);
const allocate = (wallet: Wallet, amountText: string, goalId?: string) =>
  act(wallet, { kind: 'allocate', amountText, release: false }, goalId);
const lastOf = (wallet: Wallet) => goalOf(wallet).contributions.at(-1);

test('goals never hold more than the recorded balance', () => {
  const wallet = allocate(walletWith(50_000), '300');
  expect(goalFunds(wallet)).toEqual({ balance: 50_000, allocated: 30_000, available: 20_000, shortfall: 0 });
  expect(() => allocate(wallet, '200.01', 'Trip')).toThrow('Not enough unallocated recorded balance.');
  expect(goalFunds(allocate(wallet, '200', 'Trip')).available).toBe(0);
  expect(goalFunds({ ...wallet, openingBalance: -5000 })).toMatchObject({ available: 0, shortfall: 30_000 });
  expect(goalFunds({ ...wallet, openingBalance: 20_000 })).toMatchObject({ available: 0, shortfall: 10_000 });
});

test('an allocation is undone once, and archiving releases what is left', () => {
  const allocated = allocate(allocate(walletWith(50_000), '100'), '20');
  const undo = (wallet: Wallet) => act(wallet, { kind: 'undo', contributionId: lastOf(wallet)?.id });
  const undone = undo(allocated);
  expect(lastOf(undone)).toMatchObject({ amountMinor: -2000, reverses: lastOf(allocated)?.id });
  expect(() => undo(undone)).toThrow('Undo is no longer available.');
  const archived = act(undone, { kind: 'archive', archived: true });
  expect([goalAllocated(goalOf(archived)), lastOf(archived)?.amountMinor]).toEqual([0, -10_000]);
  expect(() => allocate(archived, '1')).toThrow('Reopen this archived goal');
  const reopened = act(archived, { kind: 'archive', archived: false });
  expect(goalOf(reopened).contributions).toBe(goalOf(archived).contributions);
});

test.each<[object, string]>([
  [{ kind: 'allocate', amountText: '100.01', release: true }, 'You cannot release more than this goal’s allocation.'],
  [{ kind: 'allocate', amountText: '300.01', release: false }, 'Allocation exceeds the goal target.'],
  [{ kind: 'edit', name: 'Bike', targetText: '99.99' }, 'The target cannot be lower than the allocated amount.'],
  [{ kind: 'edit', name: '', targetText: '100' }, 'Enter a goal name of 1 to 100 characters.'],
  [{ kind: 'edit', name: 'Bike', targetText: '0' }, 'Enter an amount greater than zero.'],
  [{ kind: 'archive', archived: true, revision: 1 }, 'This goal changed. Reopen it before saving.'],
])('refuses %j', (action, message) => {
  expect(() => act(allocate(walletWith(90_000), '100'), action)).toThrow(message);
});

test('a goal with the greatest revision there is, as forged backups may have it, can still be changed', () => {
  const wallet = walletWith(50_000);
  const savingsGoals = [{ ...goalOf(wallet), revision: Number.MAX_SAFE_INTEGER }];
  const known = { ...wallet, settings: { ...wallet.settings, savingsGoals } };
  expect(goalAllocated(goalOf(allocate(known, '5')))).toBe(500);
});

test('the last place of a full history empties the goal', () => {
  const wallet = walletWith(50_000);
  const contributions = Array.from({ length: MAX_GOAL_CONTRIBUTIONS - 1 }, (_, index) => ({
    id: String(index),
    amountMinor: index % 2 === 0 ? 5 : -5,
    createdAt: TEST_TIME,
  }));
  const goals = [{ ...goalOf(wallet), contributions }];
  const full = { ...wallet, settings: { ...wallet.settings, savingsGoals: goals } };
  expect(() => allocate(full, '1')).toThrow('This goal’s history is full.');
  const emptied = act(full, { kind: 'archive', archived: true });
  expect(goalOf(emptied).contributions).toHaveLength(MAX_GOAL_CONTRIBUTIONS);
  const reopened = act(emptied, { kind: 'archive', archived: false });
  expect(() => allocate(reopened, '1')).toThrow('This goal’s history is full.');
});

test('copies have ids of their own and still undo what they undid', () => {
  const wallet = allocate(walletWith(50_000), '20');
  const undone = act(wallet, { kind: 'undo', contributionId: lastOf(wallet)?.id });
  let next = 0;
  const copies = copySavingsGoals(undone.settings.savingsGoals, () => `new-${next++}`);
  expect(copies?.[0]).toMatchObject({
    id: 'new-2',
    contributions: [{ id: 'new-0' }, { id: 'new-1', reverses: 'new-0' }],
  });
  expect(validSavingsGoals(copies, 'EUR')).toBe(true);
});

test('a history that no action could have made is invalid', () => {
  const goal = goalOf(allocate(walletWith(50_000), '20'));
  const [first] = goal.contributions;
  const withHistory = (...contributions: unknown[]) => [{ ...goal, contributions }];
  const lists = [
    withHistory(null),
    withHistory({ ...first, amountMinor: -1 }),
    withHistory(first, first),
    withHistory(first, { ...first, id: 'x', reverses: first?.id }),
    withHistory({ ...first, amountMinor: 40_001 }),
    [{ ...goal, archived: true }],
    [goal, goal],
  ];
  expect(validSavingsGoals([goal], 'EUR')).toBe(true);
  for (const list of lists) expect(validSavingsGoals(list, 'EUR')).toBe(false);
});
