import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { EntryWitness } from '../testing/EntryWitness';
import { randomLife, seededRandom } from '../testing/randomLife';
import { SyncWorld } from '../testing/SyncWorld';

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterAll(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** More of them: SYNC_LIVES=2000 npx vitest run src/cloud/sync/randomLives.test.ts, from SYNC_SEED on. */
const LIVES = Number(process.env.SYNC_LIVES ?? 30);
const FIRST_SEED = Number(process.env.SYNC_SEED ?? 1);

test('however several devices live with one vault, they end up with the same wallets', { timeout: 0 }, async () => {
  for (let seed = FIRST_SEED; seed < FIRST_SEED + LIVES; seed++) {
    const random = seededRandom(seed);
    const devices = ['A', 'B', 'C', 'D', 'E'].slice(0, 1 + random(5));
    const steps = randomLife(devices, 10 + random(70), random);
    const failure = await live(devices, steps, seed);
    if (failure) {
      const smallest = await shortened(devices, steps, seed);
      expect.fail(`seed ${seed}: ${await live(devices, smallest, seed)}\n${JSON.stringify(smallest)}`);
    }
  }
});

const SYNCING = / (syncs|begins|until upload|passes|finishes|breaks off|locks|decides|sees an old list)$/;

async function live(devices: readonly string[], steps: readonly string[], seed: number): Promise<string | undefined> {
  const random = seededRandom(seed);
  const digits = seededRandom(seed);
  vi.spyOn(crypto, 'randomUUID').mockImplementation(
    () => '00000000-0000-4000-8000-000000000000'.replace(/0/g, () => digits(16).toString(16)) as never,
  );
  const ahead = new Map(devices.map((name) => [name, (random(7) - 3) * 3_600_000]));
  const world = new SyncWorld(
    devices,
    (now) => vi.setSystemTime(now),
    (name) => ahead.get(name) ?? 0,
    random,
  );
  const witness = new EntryWitness();
  try {
    for (const step of steps) {
      const device = world.device(step.split(' ')[0] as string);
      const isEdit = device && !SYNCING.test(step);
      await (isEdit ? witness.watch(device, () => world.step(step)) : world.step(step));
    }
    await world.settle();
    if (new Set(world.contents()).size > 1) return 'the devices hold different wallets';
    if (!world.hasSingleBudgets()) return 'a category has two budgets for one period';
    const isShaken = steps.some((step) => step.startsWith('the cloud'));
    if (!isShaken && !world.hasAllReceipts()) return 'a receipt is lost';
    const isAlone = devices.length === 1 && !steps.includes('the cloud is set back');
    if (isAlone && world.questions > 0) return 'a device alone is asked about its own changes';
    const goesBack = steps.some((step) => step.endsWith('restore the backup'));
    return goesBack ? undefined : witness.complaint(world);
  } catch (error) {
    return error instanceof Error ? (error.stack ?? error.message).split('\n').slice(0, 8).join('\n') : String(error);
  }
}

/** Leaves out whatever the failure does not need. */
async function shortened(
  devices: readonly string[],
  steps: readonly string[],
  seed: number,
): Promise<readonly string[]> {
  let smallest = steps;
  for (let size = steps.length >> 1; size > 0; size = size > 1 ? size >> 1 : 0) {
    for (let start = 0; start < smallest.length; ) {
      const fewer = smallest.toSpliced(start, size);
      if (await live(devices, fewer, seed)) smallest = fewer;
      else start += size;
    }
  }
  return smallest;
}
