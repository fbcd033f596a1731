import { ledgerSummary } from '../../../ledger/balances';
import { materializeRecurringEntries } from '../../../ledger/recurring/catchUp';
import type { Wallet } from '../../../ledger/types';
import {
  planWalletMerge,
  resolveWalletMerge,
  type WalletMergeChoices,
  type WalletMergeConflict,
} from '../../../ledger/wallet/merge';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';

export interface MergeOutcome {
  readonly conflicts: readonly WalletMergeConflict[];
  /** How many of them are decided. */
  readonly decided: number;
  /** What the wallet would be; absent while something is open, or where the wallets can't be merged. */
  readonly merged?: { readonly wallet: Wallet; readonly balance: number };
  /** English source text, or empty. */
  readonly error: string;
}

/** A choice that was made for another state of its record does not count. */
export function choiceFor({ id, fingerprint }: WalletMergeConflict, choices: WalletMergeChoices) {
  const choice = choices.get(id);
  return choice?.fingerprint === fingerprint ? choice.side : undefined;
}

/** What merging comes to with these choices. */
export function mergeOutcome(local: Wallet, imported: Wallet, choices: WalletMergeChoices): MergeOutcome {
  let conflicts: readonly WalletMergeConflict[] = [];
  const decided = () => conflicts.filter((conflict) => choiceFor(conflict, choices)).length;
  try {
    conflicts = planWalletMerge(local, imported).conflicts;
    if (decided() < conflicts.length) return { conflicts, decided: decided(), error: '' };
    const wallet = materializeRecurringEntries(resolveWalletMerge(local, imported, choices));
    const { balance } = ledgerSummary(wallet);
    return { conflicts, decided: decided(), merged: { wallet, balance }, error: '' };
  } catch (error) {
    const fallback = text('Could not calculate this merge. Review your choices.');
    return { conflicts, decided: decided(), error: errorMessage(error, fallback) };
  }
}
