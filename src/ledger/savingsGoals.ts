import { currencyMinorDigits } from '../localization/currencies';
import { AmountError, decimalToMinor, sumMoney } from '../localization/money';
import { text } from '../localization/translate';
import { secureRandomUUID } from '../platform/crypto';
import { ledgerSummary } from './balances';
import { nextRevision } from './entryFields';
import { nameIssue } from './names';
import { walletDigits } from './recordDigits';
import { isRecord, recordIdentity, recordRevision, recordTimestamp } from './recordFields';
import type { GoalContribution, Minor, SavingsGoal, Timestamp, Wallet } from './types';

export const MAX_SAVINGS_GOALS = 100;
export const MAX_GOAL_CONTRIBUTIONS = 1000;
export const GOALS_INVALID = text('The saved savings goals are invalid. No changes were saved.');

/** Which goal, and which state of it the sheet showed. */
interface GoalMark {
  readonly goalId: string;
  readonly revision: number;
}

export type GoalAction =
  | { readonly kind: 'create'; readonly name: string; readonly targetText: string }
  | ({ readonly kind: 'edit'; readonly name: string; readonly targetText: string } & GoalMark)
  | ({ readonly kind: 'archive'; readonly archived: boolean } & GoalMark)
  | ({ readonly kind: 'allocate'; readonly amountText: string; readonly release: boolean } & GoalMark)
  | ({ readonly kind: 'undo'; readonly contributionId: string } & GoalMark);

/** How much of the recorded balance the goals hold. */
export interface GoalFunds {
  readonly balance: Minor;
  readonly allocated: Minor;
  readonly available: Minor;
  readonly shortfall: Minor;
}

/** The source of ids and the time of one action. */
interface Occasion {
  readonly newId: () => string;
  readonly now: Timestamp;
}

export function goalAllocated(goal: SavingsGoal): Minor {
  let allocated = 0;
  for (const { amountMinor } of goal.contributions) {
    allocated += amountMinor;
    if (!Number.isSafeInteger(allocated)) throw new Error('Invalid monetary amount.');
  }
  return allocated;
}

export function goalFunds(wallet: Wallet): GoalFunds {
  const { balance } = ledgerSummary(wallet);
  const allocated = sumMoney((wallet.settings.savingsGoals ?? []).map(goalAllocated));
  return {
    balance,
    allocated,
    available: Math.max(0, balance - allocated),
    shortfall: Math.max(0, allocated - Math.max(0, balance)),
  };
}

export function validSavingsGoals(value: unknown, currency: string, digits = currencyMinorDigits(currency)): boolean {
  if (value === undefined) return true;
  if (!Array.isArray(value) || value.length > MAX_SAVINGS_GOALS) return false;
  const goals: readonly SavingsGoal[] = value;
  if (!goals.every((goal) => isRecord(goal) && validGoal(goal, currency, digits))) return false;
  const total = goals.reduce((sum, goal) => sum + BigInt(goalAllocated(goal)), 0n);
  return new Set(goals.map(({ id }) => id)).size === goals.length && Number.isSafeInteger(Number(total));
}

function validGoal(goal: SavingsGoal, currency: string, digits: number): boolean {
  return (
    recordIdentity(goal.id) &&
    nameIssue(goal.name, 'wallet') === undefined &&
    goal.currency === currency &&
    goal.minorDigits === digits &&
    Number.isSafeInteger(goal.targetMinor) &&
    goal.targetMinor > 0 &&
    typeof goal.archived === 'boolean' &&
    recordRevision(goal.revision) &&
    recordTimestamp(goal.createdAt) &&
    recordTimestamp(goal.updatedAt) &&
    Array.isArray(goal.contributions) &&
    goal.contributions.length <= MAX_GOAL_CONTRIBUTIONS &&
    validContributions(goal)
  );
}

/** The history never holds less than nothing, and ends within the target; an archived or full one ends empty. */
function validContributions({ contributions, targetMinor, archived }: SavingsGoal): boolean {
  const ids = new Set<string>();
  let allocated = 0;
  for (const [index, contribution] of contributions.entries()) {
    if (!isRecord(contribution) || !validContribution(contribution, contributions[index - 1])) return false;
    allocated += contribution.amountMinor;
    if (allocated < 0 || !Number.isSafeInteger(allocated)) return false;
    ids.add(contribution.id);
  }
  const mustBeEmpty = archived || contributions.length === MAX_GOAL_CONTRIBUTIONS;
  return ids.size === contributions.length && allocated <= (mustBeEmpty ? 0 : targetMinor);
}

function validContribution(contribution: GoalContribution, previous: GoalContribution | undefined): boolean {
  const { id, createdAt, amountMinor, reverses } = contribution;
  return (
    recordIdentity(id) &&
    recordTimestamp(createdAt) &&
    Number.isSafeInteger(amountMinor) &&
    amountMinor !== 0 &&
    (reverses === undefined ||
      (previous !== undefined &&
        previous.reverses === undefined &&
        previous.id === reverses &&
        previous.amountMinor === -amountMinor))
  );
}

export function applyGoalAction(
  wallet: Wallet,
  action: GoalAction,
  newId: () => string = secureRandomUUID,
  now: Timestamp = new Date().toISOString(),
): Wallet {
  const { baseCurrency, savingsGoals = [] } = wallet.settings;
  const digits = walletDigits(wallet);
  if (!validSavingsGoals(savingsGoals, baseCurrency, digits)) throw new Error(GOALS_INVALID);
  if (!recordTimestamp(now)) throw new Error('Choose a valid calendar date.');

  const occasion = { newId, now };
  const next =
    action.kind === 'create' ? withNewGoal(wallet, action, occasion) : withChangedGoal(wallet, action, occasion);
  if (!validSavingsGoals(next, baseCurrency, digits)) throw new Error(GOALS_INVALID);
  return { ...wallet, settings: { ...wallet.settings, savingsGoals: next, updatedAt: now } };
}

function withNewGoal(
  wallet: Wallet,
  { name, targetText }: Extract<GoalAction, { kind: 'create' }>,
  { newId, now }: Occasion,
): SavingsGoal[] {
  const { savingsGoals = [], baseCurrency } = wallet.settings;
  if (savingsGoals.length >= MAX_SAVINGS_GOALS) throw new Error('Goal limit reached. Edit or reuse an existing goal.');
  const goal: SavingsGoal = {
    id: newId(),
    name: goalName(name),
    currency: baseCurrency,
    minorDigits: walletDigits(wallet),
    targetMinor: positiveAmount(wallet, targetText),
    archived: false,
    contributions: [],
    revision: 1,
    createdAt: now,
    updatedAt: now,
  };
  return [...savingsGoals, goal];
}

function withChangedGoal(
  wallet: Wallet,
  action: Exclude<GoalAction, { kind: 'create' }>,
  occasion: Occasion,
): SavingsGoal[] {
  const { savingsGoals = [] } = wallet.settings;
  const goal = savingsGoals.find(({ id }) => id === action.goalId);
  if (goal?.revision !== action.revision) throw new Error('This goal changed. Reopen it before saving.');
  const revised: SavingsGoal = { ...goal, revision: nextRevision(goal), updatedAt: occasion.now };
  const changed = changedGoal(wallet, revised, action, occasion);
  return savingsGoals.map((each) => (each === goal ? changed : each));
}

function changedGoal(
  wallet: Wallet,
  goal: SavingsGoal,
  action: Exclude<GoalAction, { kind: 'create' }>,
  occasion: Occasion,
): SavingsGoal {
  const allocated = goalAllocated(goal);
  if ((action.kind === 'allocate' || action.kind === 'undo') && goal.archived) {
    throw new Error('Reopen this archived goal before changing its allocation.');
  }
  switch (action.kind) {
    case 'edit': {
      const edited = { ...goal, name: goalName(action.name), targetMinor: positiveAmount(wallet, action.targetText) };
      if (edited.targetMinor < allocated)
        throw new AmountError('The target cannot be lower than the allocated amount.');
      return edited;
    }
    case 'archive': {
      const releases = action.archived && allocated !== 0;
      const released = releases ? contribute(wallet, goal, { amountMinor: -allocated }, occasion) : goal;
      return { ...released, archived: action.archived };
    }
    case 'allocate': {
      const amount = positiveAmount(wallet, action.amountText);
      return contribute(wallet, goal, { amountMinor: action.release ? -amount : amount }, occasion);
    }
    case 'undo': {
      const last = goal.contributions.at(-1);
      if (last?.id !== action.contributionId || last.reverses !== undefined) {
        throw new Error('Undo is no longer available.');
      }
      return contribute(wallet, goal, { amountMinor: -last.amountMinor, reverses: last.id }, occasion);
    }
  }
}

/** Adds to the goal's history what the balance, the goal and its target allow. */
function contribute(
  wallet: Wallet,
  goal: SavingsGoal,
  { amountMinor, reverses }: Pick<GoalContribution, 'amountMinor' | 'reverses'>,
  { newId, now }: Occasion,
): SavingsGoal {
  const { contributions } = goal;
  if (contributions.length >= MAX_GOAL_CONTRIBUTIONS) throw historyFull();
  if (amountMinor > 0 && amountMinor > goalFunds(wallet).available) {
    throw new AmountError(
      'Not enough unallocated recorded balance. Release another allocation or record income first.',
    );
  }
  const total = sumMoney([goalAllocated(goal), amountMinor]);
  if (total < 0) throw new AmountError('You cannot release more than this goal’s allocation.');
  if (total > goal.targetMinor) throw new AmountError('Allocation exceeds the goal target. Edit the target first.');
  // The last place is kept for the contribution that empties the goal.
  if (contributions.length === MAX_GOAL_CONTRIBUTIONS - 1 && total !== 0) throw historyFull();
  const contribution: GoalContribution = { id: newId(), amountMinor, createdAt: now, ...(reverses && { reverses }) };
  return { ...goal, contributions: [...contributions, contribution] };
}

function historyFull(): Error {
  return new Error('This goal’s history is full. Release all its funds, then create another goal.');
}

function goalName(name: string): string {
  if (nameIssue(name, 'wallet')) throw new Error('Enter a goal name of 1 to 100 characters.');
  return name.trim();
}

function positiveAmount(wallet: Wallet, amountText: string): Minor {
  const amount = decimalToMinor(amountText, wallet.settings.baseCurrency, 'typed', walletDigits(wallet));
  if (amount <= 0) throw new AmountError('Enter an amount greater than zero.');
  return amount;
}

/** The goals of a copied wallet, with their history under new ids. */
export function copySavingsGoals(
  goals: readonly SavingsGoal[] | undefined,
  newId: () => string,
): SavingsGoal[] | undefined {
  return goals?.map((goal) => {
    const ids = new Map(goal.contributions.map(({ id }) => [id, newId()]));
    const copied = (id: string) => ids.get(id) ?? id;
    const contributions = goal.contributions.map((contribution) => ({
      ...contribution,
      id: copied(contribution.id),
      ...(contribution.reverses !== undefined && { reverses: copied(contribution.reverses) }),
    }));
    return { ...goal, id: newId(), contributions };
  });
}
