import * as fc from 'fast-check';
import { beforeAll, expect, test, vi } from 'vitest';
import { createVaultKeys } from '../../vault/keys';
import { ACTIONS, BackupLife, FATES, type Step } from './testing/BackupLife';

const keys = await createVaultKeys('violet harbour tractor lemonade');
// Deriving a key takes longer than all else in a life.
vi.mock('../../vault/keys', async (original) => ({
  ...(await original<typeof import('../../vault/keys')>()),
  unlockWithPassphrase: async () => keys.dataKey.slice(),
}));

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});

async function lived(steps: readonly Step[]): Promise<BackupLife> {
  const life = new BackupLife(keys, (time) => vi.setSystemTime(time));
  for (const step of steps) await life.take(step);
  return life;
}

/** What went wrong in a life, which is nothing. */
async function faultsOf(steps: readonly Step[]): Promise<readonly string[]> {
  const life = await lived(steps);
  await life.comeToRest();
  return life.faults;
}

/** `count` requests of the device go through. */
const passes = (device: 'A' | 'B', count: number) => Array<Step>(count).fill(`${device} passes`);

/** A removes the version that has the photo, and is about to remove the photo. */
const PHOTO_GOES: readonly Step[] = [
  ...(['A keeps 3', 'A adds a photo', 'A backs up', 'A removes a photo', '25 hours'] as const),
  ...(['A backs up', 'A backs up', 'A begins a backup'] as const),
  ...passes('A', 7),
];

test.each<[string, readonly Step[]]>([
  [
    'a clean-up removes a photo while another device sends a backup that needs it',
    [...PHOTO_GOES, 'B adds a photo', 'B begins a backup', 'B passes', 'A passes'],
  ],
  [
    'the same a moment later, when only the look of the next day can tell',
    [...PHOTO_GOES, 'B adds a photo', 'B begins a backup', ...passes('B', 3), 'A passes'],
  ],
  [
    'a photo that was sent before its backup broke off, and a list that does not show the next one yet',
    [
      ...(['A keeps 3', 'A backs up', 'A backs up', 'A adds a photo', 'A begins a backup'] as const),
      ...passes('A', 2),
      ...(['A is lost', '25 hours', 'B backs up', 'A begins a backup'] as const),
      ...passes('A', 9),
      'A lists what was there before',
    ],
  ],
  [
    'a tablet that keeps 3 follows a phone',
    ['A backs up', 'B keeps 3', 'B backs up', 'B backs up', 'B backs up', 'B backs up'],
  ],
  ['a clock that is two years ahead', ['A backs up', 'A backs up', 'A backs up', 'A lives ahead', 'A backs up']],
])('%s', async (_, steps) => {
  expect(await faultsOf(steps)).toEqual([]);
});

const LOST_ANSWER = ['A begins a backup', 'A loses its answer'] as const;
const NO_ROOM = ['A begins a backup', 'A finds no room'] as const;

test.each<[string, readonly Step[], number]>([
  ['an answer was lost and nothing has changed since', [...LOST_ANSWER, 'A backs up'], 1],
  ['an answer was lost before a change', [...LOST_ANSWER, 'A adds an entry', 'A backs up'], 2],
  ['the app was locked behind the upload', ['A begins a backup', 'A passes before a lock', 'A backs up'], 1],
  ['the account was full a moment ago', [...NO_ROOM, 'A begins a check', 'A passes'], 0],
  ['the account was full yesterday', [...NO_ROOM, '25 hours', 'A begins a check', ...passes('A', 2)], 1],
  ['the person does not want to wait for room', [...NO_ROOM, 'A backs up'], 1],
])('nothing is sent more often than it has to be: %s', async (_, steps, versions) => {
  expect((await lived(steps)).cloud.objects.size).toBe(versions);
});

const anyStep = fc.oneof(
  { weight: 3, arbitrary: stepOf(ACTIONS) },
  { weight: 4, arbitrary: stepOf([...FATES, 'passes', 'passes']) },
  { weight: 1, arbitrary: fc.constantFrom('1 hours', '25 hours', '200 hours', '1000 hours') },
) as fc.Arbitrary<Step>;

function stepOf(actions: readonly string[]): fc.Arbitrary<string> {
  return fc.tuple(fc.constantFrom('A', 'B'), fc.constantFrom(...actions)).map((words) => words.join(' '));
}

/** `LIVES=5000` plays more of them, which takes a minute. */
const LIVES = Number(process.env.LIVES ?? 150);

test('whatever happens between two requests, what was reported as saved comes back', async () => {
  const lives = fc.array(anyStep, { maxLength: 60, size: 'max' });
  const holds = async (steps: readonly Step[]) => {
    expect(await faultsOf(steps)).toEqual([]);
  };
  await fc.assert(fc.asyncProperty(lives, holds), { numRuns: LIVES });
}, 3_600_000);
