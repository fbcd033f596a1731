import { useState } from 'react';
import { editSchedule, removePriceChange } from '../../../ledger/recurring/scheduleEdits';
import type { DateKey, RecurringRule, Wallet } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { useSaving } from '../../../ui/pages/useSaving';
import { type ScheduleDraft, scheduleDraft } from './scheduleDraft';

/** What is open on one of the cards: its form, or the question before something is removed. */
type SchedulePanel =
  | { readonly kind: 'edit'; readonly ruleId: string; readonly draft: ScheduleDraft }
  /** Without a date, the whole schedule. */
  | { readonly kind: 'removal'; readonly ruleId: string; readonly priceDate: DateKey | undefined };

export type Schedules = ReturnType<typeof useSchedules>;

/** What can be done with the schedules, one change at a time. */
export function useSchedules(state: Wallet, onUpdate: (rules: readonly RecurringRule[]) => Promise<void>) {
  const { recurringEntries: rules } = state;
  const [panel, setPanel] = useState<SchedulePanel>();
  const [changedId, setChangedId] = useState<string>();
  const { busy, error, clearError, save } = useSaving();
  const edited = panel?.kind === 'edit' ? rules.find(({ id }) => id === panel.ruleId) : undefined;

  const open = (next: SchedulePanel | undefined) => {
    clearError();
    setPanel(next);
  };
  /** Without a successor, the schedule is removed. */
  const change = (rule: RecurringRule, successor: () => RecurringRule | undefined) =>
    save(async () => {
      setChangedId(rule.id);
      const next = successor();
      await onUpdate(rules.flatMap((other) => (other.id === rule.id ? (next ?? []) : other)));
    });
  const saveEdit = async (rule: RecurringRule, { amount, ...draft }: ScheduleDraft) => {
    const saved = await change(rule, () =>
      editSchedule(rule, { ...draft, amountText: normalizeEntryNumber(amount, currentFormattingLocale()) }),
    );
    if (saved) setPanel(undefined);
  };
  return {
    rules,
    panel,
    busy,
    error,
    /** The schedule that could not be changed. */
    failedId: error ? changedId : undefined,
    change,
    edit: (rule: RecurringRule) => open({ kind: 'edit', ruleId: rule.id, draft: scheduleDraft(state, rule) }),
    /** Absent while nothing is edited. */
    saveEdit: edited && panel?.kind === 'edit' ? () => void saveEdit(edited, panel.draft) : undefined,
    type: (draft: ScheduleDraft) => {
      if (panel?.kind !== 'edit') return;
      if (draft.amount !== panel.draft.amount) clearError();
      setPanel({ ...panel, draft });
    },
    askToRemove: (rule: RecurringRule, priceDate?: DateKey) => open({ kind: 'removal', ruleId: rule.id, priceDate }),
    remove: async (rule: RecurringRule, priceDate: DateKey | undefined) => {
      const removed = await change(rule, () => (priceDate ? removePriceChange(rule, priceDate) : undefined));
      if (removed) setPanel(undefined);
    },
    closePanel: () => open(undefined),
  };
}
