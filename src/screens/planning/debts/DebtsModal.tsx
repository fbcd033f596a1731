/*
 * Lists the debts of a wallet and opens up to two sheets above the list: the detail of the
 * selected debt, and the form for a new or an existing one. Which of them is open is kept here, so
 * closing a form that was opened from the detail leads back to that detail. Changes go out through
 * onAction and come back in the wallet prop.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { debtEntryIndex, debtSummary } from '../../../ledger/debts';
import type { Debt } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { PlanList } from '../PlanList';
import { DebtDetail } from './DebtDetail';
import { DebtForm } from './DebtForm';
import type { DebtsProps } from './debtsProps';
import { debtLines } from './debtTexts';

/**
 * Stays source text here and is put through tr at render, because a module constant is worked out
 * only once, whatever language is chosen later.
 */
const NOTE = text('Track money owed; record payments in Activity.');

/** What others owe, and what is owed to them. */
export function DebtsModal({ wallet, onAction, onClose }: DebtsProps) {
  const shared = useSharedStyles();
  const { debts = [] } = wallet.settings;
  // Built once per render and shared by the rows, so that the entries are not indexed again for
  // each debt.
  const entries = debtEntryIndex(wallet);
  const [selectedId, select] = useState<string>();
  /** Without a debt, the form makes one. */
  const [form, setForm] = useState<{ readonly debt: Debt | undefined }>();
  const saving = useSaving(); // what went wrong with a debt can still be read in the list
  // Only the id is kept in state. Looking the debt up again gives the detail the newest revision
  // after each action; a stored debt would go on sending the old one. An id that is no longer in
  // the list simply shows no detail.
  const selected = debts.find(({ id }) => id === selectedId);
  const openForm = (debt: Debt | undefined) => {
    saving.clearError();
    // The wrapping object tells a form for a new debt, { debt: undefined }, from no form at all,
    // which is undefined.
    setForm({ debt });
  };
  const pages = (
    <>
      {selected ? (
        <DebtDetail
          wallet={wallet}
          debt={selected}
          saving={saving}
          onAction={onAction}
          onEdit={() => openForm(selected)}
          onClose={() => select(undefined)}
        />
      ) : null}
      {form ? <DebtForm {...form} wallet={wallet} onAction={onAction} onClose={() => setForm(undefined)} /> : null}
    </>
  );
  // The error stands in the list only while no sheet is open, since the detail shows the same
  // saving error itself.
  return (
    <SettingsSectionPage title={text('Debts')} above={pages} onClose={onClose}>
      <PlanList
        plans={debts}
        rowOf={(debt) => ({
          icon: debt.direction === 'receivable' ? 'arrow-down-circle-outline' : 'arrow-up-circle-outline',
          label: debt.counterparty,
          value: debtLines(debt, debtSummary(debt, entries)),
        })}
        selectedId={selectedId}
        onSelect={({ id }) => {
          // Otherwise an error from one debt would show up in the detail of the next.
          saving.clearError();
          select(id);
        }}
        icon="swap-horizontal-outline"
        invitation={NOTE}
        createLabel={text('Create debt')}
        onCreate={() => openForm(undefined)}
        moreLabel={text('Show more debts')}
        archivedLabel={text('Show archived debts')}
        hideLabel={text('Hide archived debts')}
      >
        <Text style={shared.muted}>{tr(NOTE)}</Text>
      </PlanList>
      {selected || form ? null : <ErrorText message={saving.error} />}
    </SettingsSectionPage>
  );
}
