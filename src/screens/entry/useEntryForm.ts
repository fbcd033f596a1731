import { useRef, useState } from 'react';
import type { TransactionInput } from '../../ledger/requests';
import type { DateKey, Transaction, Wallet } from '../../ledger/types';
import { currentFormattingLocale } from '../../localization/formattingStore';
import { text } from '../../localization/translate';
import { useToday } from '../../ui/dates/useToday';
import { changedDraft, type DraftChange } from './draft/draftChanges';
import type { DraftContext, EntryDraft } from './draft/entryDraft';
import { type EntryField, EntryIssue, messageOf } from './draft/entryIssue';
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
  readonly saving: boolean;
  readonly change: (change: DraftChange) => void;
  readonly save: () => void;
  /** The `ref` of a field, to which the person is sent when something is wrong with it. */
  readonly register: (field: EntryField) => (node: Focusable | null) => void;
}

const NO_WALLETS: readonly Wallet[] = [];

export function useEntryForm(props: EntryFormProps): EntryForm {
  const { state: wallet, wallets = NO_WALLETS, initialTransaction: edited, onSave, onSavingChange } = props;
  const today = useToday();
  const [opened] = useState(() => ({ locale: currentFormattingLocale(), ...captureContexts(wallet, wallets) }));
  const context: DraftContext = { ...opened, wallet, wallets, edited, today };
  const [lastDraft, setDraft] = useState(() =>
    openDraft(context, { draft: props.initialDraft, date: props.initialDate, repeating: props.initialRepeating }),
  );
  // The wallet can change while the editor is open.
  const draft = followedDraft(lastDraft, context);
  if (draft !== lastDraft) setDraft(draft);

  const change = (next: DraftChange) => setDraft((current) => changedDraft(current, context, next));
  const [saving, setSaving] = useState(false);
  const inFlight = useRef(false);
  const [fields] = useState(() => new Map<EntryField, Focusable>());

  const tell = (feedback: string) => setDraft((current) => ({ ...current, feedback }));
  const refuse = (problem: Problem) => {
    tell(problem.message);
    if (problem.field) fields.get(problem.field)?.focus();
  };
  const report = (running: boolean) => {
    inFlight.current = running; // At once: a second press can come before the next draw.
    setSaving(running);
    onSavingChange(running);
  };
  const send = async (request: TransactionInput) => {
    tell('');
    report(true);
    const problem = await problemOf(request, onSave);
    report(false);
    if (problem) refuse(problem);
  };
  const save = () => {
    if (inFlight.current) return;
    const checked = checkedRequest(draft, context);
    if ('message' in checked) refuse(checked);
    else void send(checked);
  };

  return {
    draft,
    context,
    saving,
    change,
    save,
    register: (field) => (node) => {
      if (node) fields.set(field, node);
      else fields.delete(field);
    },
  };
}

interface Problem {
  readonly message: string;
  readonly field?: EntryField | undefined;
}

function checkedRequest(draft: EntryDraft, context: DraftContext): TransactionInput | Problem {
  try {
    return saveRequest(draft, context);
  } catch (error) {
    return problem(error);
  }
}

async function problemOf(request: TransactionInput, onSave: EntryFormProps['onSave']): Promise<Problem | undefined> {
  try {
    checkRepeat(request);
    await onSave(request);
  } catch (error) {
    return problem(error);
  }
}

function problem(error: unknown): Problem {
  return {
    message: messageOf(error, text('Could not save this entry. Check the amount and try again.')),
    field: error instanceof EntryIssue ? error.field : undefined,
  };
}
