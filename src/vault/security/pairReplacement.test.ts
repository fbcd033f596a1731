/*
 * Runs `replaceVaultPair` with fake steps that note their names and fail on demand. The order of
 * the steps shows whether the old pair or the new one is in force, and the error shows whether the
 * way back worked: a single failure comes through as it is, a second one during the rollback gives
 * a combined error.
 */
import { expect, test } from 'vitest';
import { CombinedError } from '../../platform/combinedError';
import { type PairReplacementSteps, replaceVaultPair } from './pairReplacement';

const STEPS = [
  'mark',
  'replaceDatabase',
  'replaceHeader',
  'clearMarker',
  'rollbackDatabase',
  'rollbackHeader',
] as const;

/** The steps that ran, and how the replacement ended; the named ones fail, `clearMarker` as often as it is named. */
async function replace(...failing: readonly (keyof PairReplacementSteps)[]) {
  const ran: string[] = [];
  // A copy that is used up: `clearMarker` named once fails going forward and works in the
  // rollback, named twice it fails in both.
  const left = [...failing];
  const step = (name: keyof PairReplacementSteps) => async () => {
    ran.push(name);
    if (!left.includes(name)) return;
    left.splice(left.indexOf(name), 1);
    throw new Error(name);
  };
  const steps = Object.fromEntries(STEPS.map((name) => [name, step(name)])) as unknown as PairReplacementSteps;
  const error = await replaceVaultPair(steps).catch((reason: Error) => reason);
  return { ran, error };
}

const FORWARD = ['mark', 'replaceDatabase', 'replaceHeader', 'clearMarker'];
const BACK = ['rollbackDatabase', 'rollbackHeader', 'clearMarker'];

// When `mark` fails nothing has changed, so nothing is rolled back. When `replaceHeader` fails,
// three forward steps ran and the three backward ones follow.
test.each([
  [[], FORWARD, undefined],
  [['mark'], ['mark'], 'mark'],
  [['replaceHeader'], [...FORWARD.slice(0, 3), ...BACK], 'replaceHeader'],
  [['clearMarker'], [...FORWARD, ...BACK], 'clearMarker'],
] as const)('when %j fails, the old pair or the new one is in force', async (failing, ran, message) => {
  const outcome = await replace(...failing);
  expect(outcome.ran).toEqual(ran);
  expect(outcome.error?.message).toBe(message);
  expect(outcome.error).not.toBeInstanceOf(CombinedError);
});

// In the second row `clearMarker` never runs after the failed rollback, so the marker stays for
// the next start.
test.each([
  [
    ['clearMarker', 'clearMarker'],
    [...FORWARD, ...BACK],
  ],
  [
    ['replaceDatabase', 'rollbackDatabase'],
    ['mark', 'replaceDatabase', 'rollbackDatabase'],
  ],
] as const)('when %j fail, nothing more is tried and a new start is asked for', async (failing, ran) => {
  const { ran: steps, error } = await replace(...failing);
  expect(steps).toEqual(ran);
  // The cause comes first, the failure of the rollback second.
  expect(error).toMatchObject({
    name: 'CombinedError',
    message: 'The encryption change needs storage recovery. Restart Quonda before making more changes.',
    errors: failing.map((message) => ({ message })),
  });
});
