import { createPacer } from '../../platform/pacer';
import type { Wallet } from '../types';
import { countAdded, countChangedInPlace, judgeBeginning, judgeBeginningOfChange } from './judgeBeginning';

/** How many entries are judged in one turn. */
const STEP = 1000;

/**
 * Judges a change of thousands of entries, such as those of a renamed category, a backup or another device, before it is
 * saved. The save would otherwise judge them all at once.
 */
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
