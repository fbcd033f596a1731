import { expect, test, vi } from 'vitest';
import { ledgerSummary } from '../balances';
import { addCalendarDays } from '../dates';
import type { TransactionInput } from '../requests';
import { testInput, testWallet } from '../testing/records';
import { TestVault } from '../testing/TestVault';
import type { Transaction, VaultSnapshot, Wallet } from '../types';
import { captureWalletContext } from '../walletContext';
import { findWallet } from '../wallets';
import { addFromBackup, importTarget, mergeFromBackup, replaceFromBackup } from './imports';
import { planWalletMerge, type WalletMergeChoice } from './merge';

vi.setConfig({ testTimeout: 0 });

/** How many lives are played; `LIVES=800` plays more of them. */
const LIVES = Number(process.env.LIVES ?? 40);
const STEPS = 60;
/** What a person can be told in place of an import, and when alone it may be said. */
const REFUSALS: readonly [sentence: RegExp, isTrue: (vault: TestVault, backup: VaultSnapshot) => boolean][] = [
  [/^This wallet is a copy of the one in the backup/, () => true],
  [
    /^The backup has transfers to or from a wallet that is not on this device/,
    (vault, { wallet }) => !wallet.transactions.every(hasItsWallets(vault)),
  ],
  [/identities shared across wallets/, ({ wallets }, backup) => wallets.some(sharesEntriesWith(backup))],
];

function hasItsWallets({ wallets }: TestVault) {
  return ({ linkedWalletId }: Transaction) => !linkedWalletId || findWallet(wallets, linkedWalletId) !== undefined;
}

function sharesEntriesWith(backup: VaultSnapshot) {
  const ids = new Set(backup.wallet.transactions.map(({ id }) => id));
  return ({ transactions }: Wallet) => transactions.some(({ id }) => ids.has(id));
}

/** The same numbers for the same seed. */
function dice(seed: number) {
  let state = seed;
  const roll = (sides: number) => {
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return Math.floor((state / 2 ** 31) * sides);
  };
  return { roll, pick: <T>(items: readonly T[]): T => items[roll(items.length)] as T };
}

const names = (wallet: Wallet) => wallet.transactions.map(({ title }) => title).sort();
const signed = ({ type, amount }: Transaction) => (type === 'income' ? amount : -amount);

const transferTo = (wallet: Wallet, destinationAmount: number) =>
  ({
    action: 'moved',
    destinationWalletId: wallet.settings.walletId,
    destinationContext: captureWalletContext(wallet),
    destinationAmount,
  }) as const;

/** One vault, and whatever its owner does in some months. Each entry has a name of its own. */
class Life {
  readonly vault: TestVault;
  private count = 0;

  constructor(
    private readonly owner: string,
    private readonly chance: ReturnType<typeof dice>,
    wallets: readonly [Wallet, ...Wallet[]],
  ) {
    this.vault = new TestVault(...wallets);
  }

  live(): void {
    const wallet = this.chance.pick(this.vault.wallets);
    const commands = this.vault.commands(wallet.settings.walletId);
    const entry = this.chance.pick(wallet.transactions);
    const other = this.vault.wallets.find((candidate) => candidate !== wallet);
    const fields = (name: string): TransactionInput =>
      testInput(wallet, { name, action: 'spent', amount: 1 + this.chance.roll(100), date: this.day() });
    const act = this.chance.roll(6);
    if (!entry || act < 3) {
      this.count += 1;
      const name = `${this.owner}${this.count}`;
      const input = fields(name);
      commands.saveTransaction(other && act === 2 ? { ...input, ...transferTo(other, input.amount) } : input);
    } else if (act === 3) {
      commands.deleteTransaction(entry.id, false);
    } else if (entry.action === 'spent') {
      commands.updateTransaction(entry.id, fields(entry.title), false);
    }
  }

  private day() {
    return addCalendarDays('2025-01-10', this.chance.roll(200));
  }
}

/** Merges the backup with random answers, and holds the result against what they said. */
function mergeAndCheck(vault: TestVault, backup: VaultSnapshot, { pick }: ReturnType<typeof dice>): void {
  const local = importTarget({ wallet: vault.snapshot.wallet, wallets: vault.wallets }, backup.wallet);
  const { conflicts } = planWalletMerge(local, backup.wallet);
  const choices = new Map<string, WalletMergeChoice>(
    conflicts.map(({ id, fingerprint }) => [id, { side: pick(['local', 'imported'] as const), fingerprint }]),
  );
  vault.commit(mergeFromBackup(backup, choices));
  const merged = vault.wallet(local.settings.walletId);

  const sides = { local, imported: backup.wallet };
  const has = (wallet: Wallet, id: string) => wallet.transactions.find((entry) => entry.id === id);
  const buried = (wallet: Wallet, id: string) => wallet.tombstones.some(({ entityId }) => entityId === id);
  const ids = new Set([...local.transactions, ...backup.wallet.transactions].map(({ id }) => id));
  for (const id of ids) {
    const side = choices.get(`entry:${id}`)?.side;
    const wanted = side
      ? has(sides[side], id)
      : !buried(local, id) && !buried(backup.wallet, id) && (has(local, id) ?? has(backup.wallet, id));
    expect(has(merged, id)?.title).toBe(wanted ? wanted.title : undefined);
  }
}

function check(vault: TestVault): void {
  for (const wallet of vault.wallets) {
    const { openingBalance, transactions } = wallet;
    expect(ledgerSummary(wallet).balance).toBe(
      transactions.reduce((sum, entry) => sum + signed(entry), openingBalance),
    );
    const found = transactions.map(({ title, type }) => `${title}, ${type}`); // of a transfer, both sides can meet here
    expect(found).toEqual([...new Set(found)]); // nothing twice
  }
}

/** Two vaults live for months, and now and then a backup of either comes into one of them. */
function play(seed: number): Set<string> {
  const chance = dice(seed);
  const happened = new Set<string>();
  const cash = testWallet({ walletId: 'cash', walletName: 'Cash' });
  const bank = testWallet({ walletId: 'bank', walletName: 'Bank' });
  const own = testWallet({ walletId: 'own', walletName: 'Own' });
  const lives = [
    new Life('phone', chance, [cash, bank]),
    new Life('tablet', chance, chance.roll(2) ? [cash, bank] : [own]),
  ] as const;
  const backups: VaultSnapshot[] = [];
  for (let step = 0; step < STEPS; step += 1) {
    const life = chance.pick(lives);
    const { vault } = life;
    const backup = backups.length > 0 ? chance.pick(backups) : undefined;
    const act = chance.roll(14);
    if (act === 0) backups.push(JSON.parse(JSON.stringify(vault.snapshot)));
    else if (act > 3 || !backup) life.live();
    else {
      const before = vault.snapshot;
      try {
        if (act === 1) mergeAndCheck(vault, backup, chance);
        if (act === 2) {
          vault.commit(replaceFromBackup(backup));
          expect(names(vault.snapshot.wallet)).toEqual(names(backup.wallet));
        }
        if (act === 3 && vault.wallets.length < 5) {
          vault.commit(addFromBackup(backup));
          expect(names(vault.snapshot.wallet)).toEqual(names((backup.wallets ?? [])[0] ?? backup.wallet));
        }
        happened.add(`import ${act}`);
      } catch (error) {
        const { message } = error as Error;
        if (!REFUSALS.some(([sentence, isTrue]) => sentence.test(message) && isTrue(vault, backup))) throw error;
        happened.add(message);
        expect(vault.snapshot).toBe(before);
      }
    }
    check(vault);
  }
  return happened;
}

test('months of two vaults whose backups come back lose, double and revive nothing', () => {
  const happened = new Set<string>();
  for (let seed = 1; seed <= LIVES; seed += 1) {
    try {
      for (const what of play(seed)) happened.add(what);
    } catch (error) {
      throw new Error(`life ${seed}`, { cause: error });
    }
  }
  expect([...happened].sort()).toEqual(expect.arrayContaining(['import 1', 'import 2', 'import 3']));
});
