/*
 * Keeps the draft of a debt while it is being typed and turns it into a create or an edit action
 * on submit. The amount stays the text that was typed and is normalized only on sending. Errors
 * and the busy state come from useSaving, which runs send and is given onClose for afterwards.
 */
import { useState } from 'react';
import { dateKey } from '../../../ledger/dates';
import { nameIssue } from '../../../ledger/names';
import type { DateKey, Debt } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import { useSaving } from '../../../ui/pages/useSaving';
import type { DebtsProps } from './debtsProps';

export interface DebtFormProps extends DebtsProps {
  /** Absent for a new debt. */
  readonly debt: Debt | undefined;
}

interface DebtDraft extends Pick<Debt, 'counterparty' | 'direction' | 'openedOn'> {
  readonly principal: string;
  readonly dueOn: DateKey | undefined;
  readonly memo: string;
  readonly originEntryId: string | undefined;
}

export type DebtFormState = ReturnType<typeof useDebtForm>;

/** What is typed about a debt, until it is saved. */
export function useDebtForm({ wallet, debt, onAction, onClose }: DebtFormProps) {
  // Fixed for as long as the form is open, so that an amount is read the way it was typed: "1.500"
  // is fifteen hundred in German but one and a half in English.
  const [locale] = useState(currentFormattingLocale);
  // The function runs on the first render only, so a new debt prop does not overwrite what has
  // been typed.
  const [draft, setDraft] = useState<DebtDraft>(() => ({
    counterparty: debt?.counterparty ?? '',
    direction: debt?.direction ?? 'receivable',
    principal: debt ? typedAmount(wallet, debt.principalMinor, locale) : '',
    openedOn: debt?.openedOn ?? dateKey(new Date()),
    dueOn: debt?.dueOn,
    memo: debt?.memo ?? '',
    originEntryId: debt?.originEntryId,
  }));
  const { busy, error, amountFails, correcting, save } = useSaving();
  const nameFails = nameIssue(draft.counterparty, 'person') !== undefined;
  const ready = draft.counterparty.trim() !== '' && draft.principal.trim() !== '';

  const send = async () => {
    // A missing due date is sent as an empty string, while a missing loan entry is left out of the
    // action altogether.
    const { principal, dueOn = '', originEntryId, ...fields } = draft;
    const typed = {
      ...fields,
      principalText: normalizeEntryNumber(principal, locale),
      dueOn,
      ...(originEntryId && { originEntryId }),
    };
    await onAction(
      debt ? { kind: 'edit', debtId: debt.id, revision: debt.revision, ...typed } : { kind: 'create', ...typed },
    );
  };
  // The name is marked only after a save has failed, and not when the amount was the cause, so a
  // form that has just been opened shows no field as wrong.
  return {
    locale,
    draft,
    change: correcting((fields: Partial<DebtDraft>) => setDraft({ ...draft, ...fields })),
    busy,
    error,
    nameFails: error !== '' && !amountFails && nameFails,
    amountFails,
    ready,
    submit: async () => {
      // Enter reaches submit without passing the disabled save button, so the check is needed here
      // too.
      if (ready) await save(send, onClose);
    },
  };
}
