import { dateKey } from '../../ledger/dates';
import { entryStatus } from '../../ledger/entryFields';
import { hasDueSchedule, prepareRecurringCatchUp } from '../../ledger/recurring/catchUp';
import type { Transaction, Wallet } from '../../ledger/types';
import { recurrenceNotice } from '../../ledger/wallet/preferences';
import { walletLanguage } from '../../localization/languages';
import { preloadCatalog } from '../../localization/loadCatalog';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { giveTurn } from '../../platform/pacer';
import { commitWalletState } from '../commits';
import { type Root, unlockedVault } from '../root';

const FAILED = text(
  'Saved records are available. Automatic schedule update failed; no new scheduled entries were saved. Review your schedules or retry.',
);

/** Records what the schedules of the active wallet have brought since the last time, and tells it. */
export async function catchUpSchedules(root: Root): Promise<void> {
  const { isCurrent } = root.session.capture();
  const run = ++root.catchUpRun;
  const publish: Root['state']['set'] = (change) => {
    if (isCurrent() && run === root.catchUpRun) root.state.set(change);
  };
  publish({ saveInProgress: true });
  try {
    const change = await commitWalletState(root, (target) => prepareRecurringCatchUp(target));
    const { recorded, posted, pending, wallet } = change;
    const language = walletLanguage(wallet.settings, root.state.get().appLanguage);
    if (recorded.length > 0) await preloadCatalog(language); // a notice keeps the words that it was written in
    const notice = recurrenceNotice(posted, pending, language);
    publish({ saveError: '', ...(notice && { notice }) });
    if (notice && isCurrent()) withdrawWhenAnswered(root, notice, wallet, recorded);
  } catch (error) {
    publish({ saveError: errorMessage(error, FAILED) });
  }
  publish({ saveInProgress: false });
}

/**
 * Ends the notice of new entries with the first answer to one of them, or when a synchronisation takes some back, and with
 * another wallet.
 */
function withdrawWhenAnswered(root: Root, notice: string, told: Wallet, entries: readonly Transaction[]): void {
  const recorded = new Map(entries.map((entry) => [entry.id, entryStatus(entry)]));
  let last: Wallet | undefined = told;
  const stop = root.state.subscribe(() => {
    if (root.state.get().notice !== notice) return stop();
    const wallet = unlockedVault(root)?.wallet;
    if (wallet === last) return;
    last = wallet;
    const standing = wallet?.transactions.filter((entry) => recorded.get(entry.id) === entryStatus(entry));
    if (wallet?.settings.walletId === told.settings.walletId && standing?.length === recorded.size) return;
    stop();
    root.state.set({ notice: '' });
  });
}

/** Catches up whenever a wallet comes to the front, and after a change that leaves one of its schedules due. */
export function followSchedules(root: Root): () => void {
  return root.state.follow(
    () => unlockedVault(root)?.wallet,
    (wallet, previous) => {
      if (!wallet) return;
      const opened = wallet.settings.walletId !== previous?.settings.walletId;
      const rescheduled = wallet.recurringEntries !== previous?.recurringEntries;
      if (opened || (rescheduled && hasDueSchedule(wallet, dateKey(new Date())))) void catchUpSchedules(root);
    },
  );
}

/** For a vault that is open at midnight. One whose owner comes back on another day is catching up already. */
export async function catchUpNewDay(root: Root): Promise<void> {
  await giveTurn();
  await root.appWrites.idle();
  const wallet = unlockedVault(root)?.wallet;
  if (wallet && hasDueSchedule(wallet, dateKey(new Date()))) await catchUpSchedules(root);
}
