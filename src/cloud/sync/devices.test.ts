import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { planWalletMerge } from '../../ledger/wallet/merge';
import { snapshotWallets } from '../../ledger/wallets';
import { SyncWorld } from '../testing/SyncWorld';
import { SYNC_CASES } from '../testing/syncCases';

beforeAll(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.restoreAllMocks();
});
afterAll(() => {
  vi.useRealTimers();
});

const setClock = (now: number) => vi.setSystemTime(now);

test.each(SYNC_CASES)('$name', async ({ steps, entries, budgets, walletName, category, wallets: count, questions }) => {
  const world = new SyncWorld(['A', 'B'], setClock);
  await world.run(steps);
  await world.settle();
  const [first, second] = world.contents();
  expect(second).toBe(first);
  expect(world.hasAllReceipts()).toBe(true);
  const wallets = snapshotWallets(world.device('A').vault.snapshot);
  const titles = wallets.flatMap(({ transactions }) => transactions.map(({ title }) => title)).sort();
  if (entries) expect(titles).toEqual(entries);
  for (const wallet of wallets) {
    const { transactions } = planWalletMerge(wallet, structuredClone(wallet)).wallet; // with a backup of just now
    expect(transactions).toHaveLength(wallet.transactions.length);
  }
  if (budgets !== undefined) expect(wallets.flatMap((wallet) => wallet.budgets)).toHaveLength(budgets);
  if (walletName) expect(wallets.map(({ settings }) => settings.walletName)).toContain(walletName);
  if (category) expect(wallets.flatMap(({ categories }) => categories.expense)).toContain(category);
  if (count !== undefined) expect(wallets).toHaveLength(count);
  if (questions !== undefined) expect(world.questions).toBeLessThanOrEqual(questions);
});

test.each([
  {
    name: 'that two devices have',
    steps: ['C add coffee', 'C begins', 'C until upload', 'wait 1', 'A catch up', 'A syncs', 'B syncs', 'C finishes'],
  },
  {
    name: 'that another device has changed, while an own revision came too late',
    steps: [
      ...['C begins', 'C until upload', 'wait 1', 'B catch up', 'B edit the last gym', 'B syncs', 'A catch up'],
      ...['A raise the schedule gym', 'A begins', 'A until upload', 'C finishes', 'A finishes'],
    ],
  },
])('a payment $name stays when its owner leaves the schedule paused, as a third has it', async ({ steps }) => {
  for (const direction of [1, -1]) {
    let count = 5000; // the latest revisions are merged in the order of their ids
    vi.spyOn(crypto, 'randomUUID').mockImplementation(() => {
      count += direction;
      return `0000${count}-0000-4000-8000-000000000000`;
    });
    const world = new SyncWorld(['A', 'B', 'C'], setClock);
    await world.run(['A schedule gym', 'A syncs', 'B syncs', 'C syncs', 'C pause the schedule gym', ...steps]);
    await world.run(['A raise the schedule gym', 'A syncs', 'A gives way']);
    await world.settle();
    const { transactions } = world.device('A').vault.wallet('cash');
    expect(transactions.filter(({ title }) => title === 'gym')).toHaveLength(2);
    expect(new Set(world.contents()).size).toBe(1);
  }
});

test('what another device has sent is taken over without sending anything', async () => {
  const world = new SyncWorld(['A', 'B'], setClock);
  await world.run([
    'A add coffee',
    'A syncs',
    'B syncs',
    'A edit coffee',
    'A note coffee',
    'A photograph coffee',
    'A syncs',
  ]);
  world.cloud.log.length = 0;
  await world.run(['B syncs']);
  expect(world.cloud.log.map(({ kind }) => kind)).toEqual(['list', 'download', 'list']);
  expect(new Set(world.contents()).size).toBe(1);
});
