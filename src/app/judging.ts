import { judgeBeginning } from '../ledger/snapshot/judgeBeginning';
import type { Wallet } from '../ledger/types';
import { type Root, unlockedVault } from './root';

/** How many entries are judged in one turn, and how long the interface has between two, in ms. */
const STEP = 1000;
const PAUSE = 30;

/**
 * Judges the entries of the vault that was just opened while its owner looks at them. The first save would take several
 * times as long if it had to.
 */
export async function judgeOpenedVault(root: Root): Promise<void> {
  // Held weakly, because the vault can be locked during a pause.
  const opened = new WeakRef(unlockedVault(root)?.wallets ?? []);
  let count = 0;
  do {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    count += STEP;
  } while (judgeFirst(count, root, opened));
}

/** Answers whether there are more. A lock leaves nothing to judge, and a save has judged everything. */
function judgeFirst(count: number, root: Root, opened: WeakRef<readonly Wallet[]>): boolean {
  const wallets = unlockedVault(root)?.wallets;
  if (!wallets || wallets !== opened.deref()) return false;
  for (const wallet of wallets) judgeBeginning(wallet, count);
  return wallets.some(({ transactions }) => transactions.length > count);
}
