/*
 * Times what a wallet of 10,000 entries and one of nearly 100,000 cost to validate, summarise and
 * save, without storing anything. `measureWallet` drives a `BenchVault`, whose `wallet` is
 * replaced on every save. The figures after loading therefore have to be taken before the first
 * expense, and the budgets come last, on the wallet that all saves have enlarged.
 */
import { getBalanceTrend } from '../src/ledger/activity/balanceTrend';
import { ledgerSummary, walletMonthMetrics } from '../src/ledger/balances';
import { queryBudgetProgress } from '../src/ledger/budgets/progress';
import { saveEntry } from '../src/ledger/entries/entryChanges';
import type { TransactionInput } from '../src/ledger/requests';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../src/ledger/snapshot/canonical';
import { validateSnapshot } from '../src/ledger/snapshot/validate';
import { HOUSEHOLD_TODAY, householdWallet } from '../src/ledger/testing/household';
import type { VaultSnapshot, Wallet } from '../src/ledger/types';
import { applyWalletChange } from '../src/ledger/walletChange';
import { captureWalletContext } from '../src/ledger/walletContext';
import { median, medianMs } from './median';
import type { Measurement } from './run';

/**
 * One more save goes unmeasured, so the large wallet starts with 100,000 - 40 - 1 = 99,959 entries
 * and ends at exactly 100,000.
 */
const SAVES = 40;
/** A vault holds at most 100,000 entries, and each save adds one. */
const LARGE = 100_000 - SAVES - 1;
/**
 * Without a zone this is local noon, so the local calendar day is the household's wherever the
 * benchmark runs.
 */
const NOW = new Date(`${HOUSEHOLD_TODAY}T12:00`);

/** What a person with ten years of entries waits for. */
export default async function measureLedger(): Promise<Measurement[]> {
  return [
    ...(await measureWallet('10,000 entries', 10_000, { save: 12 })),
    ...(await measureWallet('100,000 entries', LARGE, { save: 100, validation: 1500, figures: 50, budgets: 300 })),
  ];
}

/**
 * Where a limit is left out, the measurement is reported without one. `figures` also limits the
 * balance curve after an expense.
 */
interface Limits {
  readonly save: number;
  readonly validation?: number;
  readonly figures?: number;
  readonly budgets?: number;
}

async function measureWallet(size: string, entries: number, limits: Limits): Promise<Measurement[]> {
  const vault = new BenchVault(householdWallet({ years: 10, entries }));
  const ms = (name: string, value: number, limit?: number): Measurement => ({
    name: `${name}, ${size}`,
    value,
    unit: 'ms',
    limit,
  });
  // Each validation gets a copy of its own, because a second pass over the same objects could
  // profit from the first.
  const loads = [vault.reloaded(), vault.reloaded(), vault.reloaded()];
  const validation = median(loads.map((snapshot) => durationOf(() => validateSnapshot(snapshot))));
  // Taken once, since a wallet is new only once. The validations above worked on copies and have
  // not touched this one.
  const firstFigures = durationOf(() => monthAndSummary(vault.wallet));
  const firstCurve = durationOf(() => getBalanceTrend(vault.wallet));
  // A first save outside the statistics, so the measured ones do not include the warm-up.
  vault.saveExpense();

  const saves: number[] = [];
  const figures: number[] = [];
  const curves: number[] = [];
  for (let count = 0; count < SAVES; count++) {
    const start = performance.now();
    vault.saveExpense();
    saves.push(performance.now() - start);
    figures.push(durationOf(() => monthAndSummary(vault.wallet)));
    curves.push(durationOf(() => getBalanceTrend(vault.wallet)));
  }
  const { budgets, transactions } = vault.wallet;
  // Started only here, so the longest wait covers the budget queries and not the saves before
  // them.
  const frames = watchFrames();
  const progress = await medianMs(() => queryBudgetProgress(budgets, transactions, HOUSEHOLD_TODAY));
  return [
    ms('first validation after loading', validation, limits.validation),
    ms('one more expense, saved', median(saves), limits.save),
    ms('month figures and summary after loading', firstFigures, limits.figures),
    ms('month figures and summary after an expense', median(figures), limits.figures),
    ms('balance curve after loading', firstCurve),
    ms('balance curve after an expense', median(curves), limits.figures),
    ms('budgets of one period', progress, limits.budgets),
    ms('longest wait of the interface meanwhile', frames.longest()),
  ];
}

function monthAndSummary(wallet: Wallet): void {
  walletMonthMetrics(wallet, NOW);
  ledgerSummary(wallet);
}

/**
 * For synchronous work only: of a promise it would time no more than the part before the first
 * wait.
 */
function durationOf(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** Stands in for the interface: it wants a turn every millisecond and notes how long it had to wait for one. */
function watchFrames(): { longest(): number } {
  let longest = 0;
  let last = performance.now();
  const timer = setInterval(() => {
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
  }, 1);
  // Reading the result also stops the timer, which would otherwise keep a Node process alive.
  return {
    longest: () => {
      clearInterval(timer);
      return longest;
    },
  };
}

/** The commit pipeline up to the moment of writing, canonical form, validation and admission included. */
class BenchVault {
  constructor(public wallet: Wallet) {
    // `reloaded` reads `this.wallet`, which the parameter has already set. From here on the vault
    // shares no objects with the wallet passed in.
    this.wallet = this.reloaded().wallet;
  }

  /** The vault as it is after unlocking: nothing about its records is known yet. */
  reloaded(): VaultSnapshot {
    return snapshotOf(JSON.parse(JSON.stringify(this.wallet)));
  }

  /**
   * The new wallet is adopted only after the checks. If one throws, `wallet` is still the old one.
   */
  saveExpense(): void {
    const open = { wallet: this.wallet, wallets: [this.wallet] };
    const { next } = applyWalletChange(open, this.wallet.settings.walletId, saveEntry(expense(this.wallet)));
    assertSnapshotAdmissible(canonicalSnapshotForWrite(snapshotOf(next.wallet)));
    this.wallet = next.wallet;
  }
}

/**
 * `wallet` and the only member of `wallets` are the same object, not two copies.
 */
function snapshotOf(wallet: Wallet): VaultSnapshot {
  const savedAt = `${HOUSEHOLD_TODAY}T12:00:00.000Z`;
  const { walletId } = wallet.settings;
  const profile = { id: 'vault-bench', provider: 'local', createdAt: savedAt } as const;
  return { profile, wallet, wallets: [wallet], activeWalletId: walletId, savedAt };
}

/**
 * Built anew for each save, because the context is captured from the wallet as it stands then.
 */
function expense(wallet: Wallet): TransactionInput {
  return {
    walletContext: captureWalletContext(wallet),
    status: 'posted',
    name: 'Lunch',
    amount: 12.5,
    amountText: '12.50',
    currency: 'EUR',
    exchangeRate: 1,
    rateText: '1',
    exchangeRateSource: 'base',
    type: 'expense',
    category: 'Eating out',
    date: HOUSEHOLD_TODAY,
  };
}
