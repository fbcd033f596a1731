import type { TestVault } from '../../../ledger/testing/TestVault';
import type { DateKey, Transaction, Wallet } from '../../../ledger/types';
import { changedDraft, type DraftChange } from '../draft/draftChanges';
import type { DraftContext, EntryDraft } from '../draft/entryDraft';
import { captureContexts, type DraftPresets, openDraft } from '../draft/openDraft';
import { saveRequest } from '../draft/saveRequest';

interface Opening extends DraftPresets {
  readonly edited?: Transaction;
  readonly locale?: string;
  readonly today?: DateKey;
  readonly includeFollowing?: boolean;
}

/** An open editor without its screen: what a person does in it, one call after the other. */
export class TypedEntry {
  draft: EntryDraft;
  readonly vault: TestVault;
  private readonly opened: Omit<DraftContext, 'wallet' | 'wallets'>;

  constructor(vault: TestVault, opening: Opening = {}) {
    const { edited, locale = 'en-US', today = '2025-03-31', includeFollowing = false, ...presets } = opening;
    const { wallet } = vault.snapshot;
    this.vault = vault;
    this.opened = { edited, includeFollowing, locale, today, ...captureContexts(wallet, vault.wallets) };
    this.draft = openDraft(this.context, { date: today, ...presets });
  }

  get context(): DraftContext {
    return { ...this.opened, wallet: this.vault.snapshot.wallet, wallets: this.vault.wallets };
  }

  change(...changes: readonly DraftChange[]): this {
    for (const change of changes) this.draft = changedDraft(this.draft, this.context, change);
    return this;
  }

  /** Gives the wallet as it is then. */
  save(): Wallet {
    const request = saveRequest(this.draft, this.context);
    const { edited, includeFollowing } = this.opened;
    const commands = this.vault.commands();
    if (edited) commands.updateTransaction(edited.id, request, includeFollowing);
    else commands.saveTransaction(request);
    return this.vault.snapshot.wallet;
  }
}
