import { expect, test } from 'vitest';
import { withCleanup } from './withCleanup';

test.each([
  ['a success', async () => 'saved', 'saved'],
  ['a failure', () => Promise.reject(new Error('Storage is full.')), 'Storage is full.'],
  [
    'a failure before the first wait',
    () => {
      throw new Error('Locked.');
    },
    'Locked.',
  ],
])('the clean-up comes once the work is over, after %s', async (_, work, outcome) => {
  const steps: string[] = [];
  const run = withCleanup(
    async () => {
      steps.push('work');
      await Promise.resolve();
      return work();
    },
    () => steps.push('clean-up'),
  );
  expect(steps).toEqual(['work']);
  expect(await run.catch((error: Error) => error.message)).toBe(outcome);
  expect(steps).toEqual(['work', 'clean-up']);
});
