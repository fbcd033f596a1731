import {
  countAdded,
  countChangedInPlace,
  judgeBeginning,
  judgeBeginningOfChange,
} from '../ledger/snapshot/judgeBeginning';
import type { Wallet } from '../ledger/types';
import { createPacer, untilQuiet } from '../platform/pacer';
import { type Root, unlockedVault } from './root';

/** How many entries are judged in one turn. */
const STEP = 1000;

/**
 * Judges the entries of the vault that is being opened, before its first command and while its owner looks at them: what
 * they wait for comes first. A save would otherwise judge them all at once, and nothing could be pressed or typed meanwhile.
 */
export function judgeOpenedVault(root: Root): Promise<void> {
  const { isCurrent } = root.session.capture();
  return root.appWrites.enqueue(async () => {
    await untilQuiet();
    const pace = createPacer();
    for (let count = STEP; isCurrent() && judgeFirst(root, count); count += STEP) await pace();
  });
}

/** Answers whether there are more. It holds the wallets no longer than its turn, since a lock can come between two. */
function judgeFirst(root: Root, count: number): boolean {
  const wallets = unlockedVault(root)?.wallets ?? [];
  for (const wallet of wallets) judgeBeginning(wallet, count);
  return wallets.some(({ transactions }) => transactions.length > count);
}

/** Does the same for a change of thousands of entries, such as those of a renamed category or a backup, before it is saved. */
export async function judgeLargeChange(earlier: Wallet | undefined, wallet: Wallet): Promise<void> {
  const added = countAdded(earlier, wallet);
  if (earlier && added <= STEP) return;
  const inPlace = earlier && countChangedInPlace(earlier, wallet) > 0;
  const turns = Math.ceil(added / STEP);
  const pace = createPacer();
  for (let turn = 1; turn <= turns; turn++) {
    const count = Math.floor((wallet.transactions.length * turn) / turns);
    if (inPlace) judgeBeginningOfChange(earlier, wallet, count);
    else judgeBeginning(wallet, count);
    await pace();
  }
}
