import { ledgerSummary } from '../../../ledger/balances';
import { RenamedCategoryError } from '../../../ledger/categories/identities';
import { materializeRecurringEntries } from '../../../ledger/recurring/catchUp';
import type { Transaction, Wallet } from '../../../ledger/types';
import { assertTransfersFit, importTarget, mergeFromBackup, partsTransfers } from '../../../ledger/wallet/imports';
import { planWalletMerge, type WalletMergeChoices, type WalletMergeConflict } from '../../../ledger/wallet/merge';
import { applyWalletChange, type OpenWallets } from '../../../ledger/walletChange';
import { text, tr } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { categoryLabel } from '../../../ui/display/categoryLabel';

export interface MergeOutcome {
  readonly conflicts: readonly WalletMergeConflict[];
  /** How many of them are decided. */
  readonly decided: number;
  /** Why the version that was chosen can't be taken, by the conflict's id. Such a choice decides nothing. */
  readonly refused: ReadonlyMap<string, string>;
  /** Whether a transfer could change on this side alone. */
  readonly partsTransfers: boolean;
  /** What the wallet would be; absent while something is open, or where the wallets can't be merged. */
  readonly merged?: { readonly wallet: Wallet; readonly balance: number };
  /** What `tr` shows; empty when nothing is wrong. Without conflicts, no choice can help. */
  readonly error: string;
}

/** A choice that was made for another state of its record does not count. */
export function choiceFor({ id, fingerprint }: WalletMergeConflict, choices: WalletMergeChoices) {
  const choice = choices.get(id);
  return choice?.fingerprint === fingerprint ? choice.side : undefined;
}

/** What merging comes to with these choices, by the rules that the change itself follows. */
export function mergeOutcome(vault: OpenWallets, imported: Wallet, choices: WalletMergeChoices): MergeOutcome {
  const local = importTarget(vault, imported);
  let review: Omit<MergeOutcome, 'error'> = { conflicts: [], decided: 0, refused: new Map(), partsTransfers: false };
  try {
    const { conflicts, wallet: whateverIsChosen } = planWalletMerge(local, imported);
    assertTransfersFit(vault.wallets, whateverIsChosen.transactions);
    const refused = refusedChoices(vault, conflicts, choices);
    const decided = conflicts.filter((conflict) => choiceFor(conflict, choices) && !refused.has(conflict.id)).length;
    const parts = partsTransfers(local, whateverIsChosen) || conflicts.some(isOfTransfer);
    review = { conflicts, decided, refused, partsTransfers: parts };
    if (decided < conflicts.length) return { ...review, error: '' };
    const merge = mergeFromBackup({ wallet: imported }, choices);
    const { next } = applyWalletChange(vault, vault.wallet.settings.walletId, merge);
    const wallet = materializeRecurringEntries(next.wallet);
    return { ...review, merged: { wallet, balance: ledgerSummary(wallet).balance }, error: '' };
  } catch (error) {
    return { ...review, error: mergeError(error, local) };
  }
}

/** A deleted transfer can come back only where its other wallet still is. */
function refusedChoices(
  { wallets }: OpenWallets,
  conflicts: readonly WalletMergeConflict[],
  choices: WalletMergeChoices,
): ReadonlyMap<string, string> {
  const refused = new Map<string, string>();
  for (const conflict of conflicts) {
    const { record } = conflict.imported;
    if (!record || choiceFor(conflict, choices) !== 'imported') continue;
    try {
      assertTransfersFit(wallets, [record as Transaction]);
    } catch (error) {
      refused.set(conflict.id, (error as Error).message);
    }
  }
  return refused;
}

function isOfTransfer({ local, imported }: WalletMergeConflict): boolean {
  return [local.record, imported.record].some((record) => (record as Transaction | undefined)?.transferGroupId);
}

function mergeError(error: unknown, local: Wallet): string {
  if (!(error instanceof RenamedCategoryError && error.local && error.incoming)) {
    return errorMessage(error, text('Could not calculate this merge. Review your choices.'));
  }
  const { local: ours, incoming: theirs } = error;
  return tr(
    'The category “{name}” is called “{other}” in the backup. Give it that name here before merging, or choose “Add separate wallets”.',
    undefined,
    {
      name: { kind: 'user', value: categoryLabel(local, ours.type, ours.name) },
      other: { kind: 'user', value: theirs.name }, // as it has to be typed, which for the app's own names is English
    },
  );
}
