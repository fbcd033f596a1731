import { JUDGED_IN_A_TURN, judgeBeginning } from '../ledger/snapshot/judgeBeginning';
import { createPacer, untilQuiet } from '../platform/pacer';
import { type Root, unlockedVault } from './root';

/**
 * Judges the entries of the vault that is being opened, before its first command and while its owner looks at them: what
 * they wait for comes first. A save would otherwise judge them all at once, and nothing could be pressed or typed meanwhile.
 */
export function judgeOpenedVault(root: Root): Promise<void> {
  const { isCurrent } = root.session.capture();
  return root.appWrites.enqueue(async () => {
    await untilQuiet();
    const pace = createPacer();
    for (let count = JUDGED_IN_A_TURN; isCurrent() && judgeFirst(root, count); count += JUDGED_IN_A_TURN) await pace();
  });
}

/** Answers whether there are more. It holds the wallets no longer than its turn, since a lock can come between two. */
function judgeFirst(root: Root, count: number): boolean {
  const wallets = unlockedVault(root)?.wallets ?? [];
  for (const wallet of wallets) judgeBeginning(wallet, count);
  return wallets.some(({ transactions }) => transactions.length > count);
}
