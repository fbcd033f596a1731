import { useState } from 'react';
import { editSchedule, removePriceChange } from '../../../ledger/recurring/scheduleEdits';
import type { DateKey, RecurringRule, Wallet } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSettingsReturnFocus } from '../../../ui/pages/useSettingsReturnFocus';
import { type ScheduleDraft, scheduleDraft } from './scheduleDraft';

/** What is open on one of the cards: its form, or the question before something is removed. */
type SchedulePanel =
  | { readonly kind: 'edit'; readonly ruleId: string; readonly draft: ScheduleDraft }
  /** Without a date, the whole schedule. */
  | { readonly kind: 'removal'; readonly ruleId: string; readonly priceDate: DateKey | undefined };

export type ScheduleChanges = ReturnType<typeof useSchedules>;

/** What can be done with the schedules, one change at a time. */
export function useSchedules(state: Wallet, onUpdate: (rules: readonly RecurringRule[]) => Promise<void>) {
  const { recurringEntries: rules } = state;
  const [opened, setPanel] = useState<SchedulePanel>();
  const [changedId, setChangedId] = useState<string>();
  const { busy, error, amountFails, clearError, save } = useSaving();
  const { register, returnTo } = useSettingsReturnFocus();
  const subject = rules.find(({ id }) => id === opened?.ruleId); // another device may have removed it
  const panel = subject && opened;
  const failedId = error ? changedId : undefined;
  const editFails = panel?.kind === 'edit' && panel.ruleId === failedId;

  const open = (next: SchedulePanel) => {
    clearError();
    setPanel(next);
  };
  const close = () => {
    setPanel(undefined);
    if (panel) returnTo(panel.ruleId);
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
    if (saved) close();
  };
  return {
    wallet: state,
    rules,
    panel,
    busy,
    error,
    /** The schedule that could not be changed. */
    failedId,
    change,
    /** For the button that opens a schedule's form: it gets the focus back. */
    opener: register,
    edit: (rule: RecurringRule) => {
      if (panel?.kind === 'edit' && panel.ruleId === rule.id) return; // what has been typed stays
      open({ kind: 'edit', ruleId: rule.id, draft: scheduleDraft(state, rule) });
    },
    /** Absent while nothing is edited. */
    saveEdit: subject && panel?.kind === 'edit' ? () => void saveEdit(subject, panel.draft) : undefined,
    editError: editFails ? error : '',
    priceFails: editFails && amountFails,
    type: (draft: ScheduleDraft) => {
      if (panel?.kind !== 'edit') return;
      if (draft.amount !== panel.draft.amount) clearError();
      setPanel({ ...panel, draft });
    },
    askToRemove: (rule: RecurringRule, priceDate?: DateKey) => open({ kind: 'removal', ruleId: rule.id, priceDate }),
    remove: async (rule: RecurringRule, priceDate: DateKey | undefined) => {
      const removed = await change(rule, () => (priceDate ? removePriceChange(rule, priceDate) : undefined));
      if (removed) close();
    },
    closePanel: () => {
      clearError();
      close();
    },
  };
}
