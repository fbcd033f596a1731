import { createPacer } from '../../platform/pacer';
import type { Wallet } from '../types';
import {
  countAdded,
  countChangedInPlace,
  JUDGED_IN_A_TURN,
  judgeBeginning,
  judgeBeginningOfChange,
} from './judgeBeginning';

/**
 * Judges a change of thousands of entries, such as those of a renamed category, a backup or another device, before it is
 * saved. The save would otherwise judge them all at once.
 */
export async function judgeLargeChange(earlier: Wallet | undefined, wallet: Wallet): Promise<void> {
  const added = countAdded(earlier, wallet);
  if (earlier && added <= JUDGED_IN_A_TURN) return;
  const inPlace = earlier && countChangedInPlace(earlier, wallet) > 0;
  const turns = Math.ceil(added / JUDGED_IN_A_TURN);
  const pace = createPacer();
  for (let turn = 1; turn <= turns; turn++) {
    const count = Math.floor((wallet.transactions.length * turn) / turns);
    if (inPlace) judgeBeginningOfChange(earlier, wallet, count);
    else judgeBeginning(wallet, count);
    await pace();
  }
}
