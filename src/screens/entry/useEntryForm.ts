import { useState } from 'react';
import type { TransactionInput } from '../../ledger/requests';
import type { DateKey, Transaction, Wallet } from '../../ledger/types';
import { currentFormattingLocale } from '../../localization/formattingStore';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { useToday } from '../../ui/dates/useToday';
import { useSaving } from '../../ui/pages/useSaving';
import { changedDraft, type DraftChange } from './draft/draftChanges';
import type { DraftContext, EntryDraft } from './draft/entryDraft';
import { type EntryField, EntryIssue } from './draft/entryIssue';
import { followedDraft } from './draft/followedDraft';
import { captureContexts, type InitialDraft, openDraft } from './draft/openDraft';
import { checkRepeat, saveRequest } from './draft/saveRequest';

export interface EntryFormProps {
  /** The active wallet, which the entry belongs to. */
  readonly state: Wallet;
  /** Every wallet of the vault, for transfers. */
  readonly wallets?: readonly Wallet[];
  /** The entry to edit. */
  readonly initialTransaction?: Transaction | undefined;
  /** Whether the edit goes on to the later entries of the schedule. */
  readonly includeFollowing?: boolean;
  readonly initialDraft?: InitialDraft | undefined;
  readonly initialDate?: DateKey | undefined;
  readonly initialRepeating?: boolean;
  /** Rejects with the sentence that the person reads. */
  readonly onSave: (input: TransactionInput) => Promise<void>;
  /** While an entry is being saved, the editor must stay open. */
  readonly onSavingChange: (saving: boolean) => void;
}

/** Anything that a person can be sent to: a text field, or the heading of a choice. */
export interface Focusable {
  focus(): void;
}

/** What the fields of the editor share. */
export interface EntryForm {
  readonly draft: EntryDraft;
  readonly context: DraftContext;
  /** The wallet as the editor found it: what stands in an order of last use keeps it while somebody reaches for it. */
  readonly openedWallet: Wallet;
  readonly saving: boolean;
  readonly change: (change: DraftChange) => void;
  readonly save: () => void;
  /** What Enter does in a number: it leads to the name while that is missing, and saves then. */
  readonly goOn: () => void;
  /** The `ref` of a field, to which the person is sent when something is wrong with it. */
  readonly register: (field: EntryField) => (node: Focusable | null) => void;
  /** Whether the message is about this field, which still holds what was refused. */
  readonly isFlawed: (field: EntryField) => boolean;
}

/** What each field holds of the draft. */
const VALUES: Readonly<Record<EntryField, readonly (keyof EntryDraft)[]>> = {
  name: ['name'],
  amount: ['amountText'],
  currency: ['currency'],
  conversion: ['walletAmountText', 'rateText'],
  destination: ['destinationWalletId'],
  destinationAmount: ['destinationAmountText'],
  transferFee: ['transferFeeText'],
  date: ['date'],
  category: ['category'],
  repeat: ['recurringFrequency', 'recurringInterval'],
};

const NO_WALLETS: readonly Wallet[] = [];

export function useEntryForm(props: EntryFormProps): EntryForm {
  const { state: wallet, wallets = NO_WALLETS, onSave, onSavingChange } = props;
  const today = useToday();
  const [opened] = useState(() => ({
    locale: currentFormattingLocale(),
    edited: props.initialTransaction,
    includeFollowing: props.includeFollowing ?? false,
    ...captureContexts(wallet, wallets),
  }));
  const [openedWallet] = useState(wallet);
  const context: DraftContext = { ...opened, wallet, wallets, today };
  const [lastDraft, setDraft] = useState(() =>
    openDraft(context, { draft: props.initialDraft, date: props.initialDate, repeating: props.initialRepeating }),
  );
  // The wallet can change while the editor is open.
  const draft = followedDraft(lastDraft, context);
  if (draft !== lastDraft) setDraft(draft);

  const change = (next: DraftChange) => setDraft((current) => changedDraft(current, context, next));
  const [fields] = useState(() => new Map<EntryField, Focusable>());
  const [flaw, setFlaw] = useState<{ readonly field: EntryField; readonly draft: EntryDraft }>();
  const tell = (feedback: string) => setDraft((current) => ({ ...current, feedback }));
  const refuse = (error: unknown) => {
    tell(errorMessage(error, text('Could not save this entry. Check the amount and try again.')));
    if (!(error instanceof EntryIssue)) return setFlaw(undefined);
    setFlaw({ field: error.field, draft });
    fields.get(error.field)?.focus();
  };
  const saving = useSaving({ onBusyChange: onSavingChange, onFailure: refuse });
  const save = () => {
    if (saving.busy) return;
    try {
      const request = saveRequest(draft, context);
      void saving.save(async () => {
        tell('');
        checkRepeat(request);
        await onSave(request);
      });
    } catch (error) {
      refuse(error);
    }
  };

  return {
    draft,
    context,
    openedWallet,
    saving: saving.busy,
    change,
    save,
    goOn: () => (draft.name.trim() ? save() : fields.get('name')?.focus()),
    register: (field) => (node) => {
      if (node) fields.set(field, node);
      else fields.delete(field);
    },
    isFlawed: (field) =>
      draft.feedback !== '' &&
      flaw?.field === field &&
      VALUES[field].every((value) => flaw.draft[value] === draft[value]),
  };
}
