/*
 * Shows one debt on a sheet: its figures and warnings, the repayments linked to it, the entries
 * that could be linked, and a button to archive or reopen it. How the debt stands is worked out
 * from the wallet at each render, so nothing about it is kept in state. Each change goes out as an
 * action through onAction, wrapped in the save function that the caller passes in, and a changed
 * debt arrives as a new prop. While such a save is running, the buttons are disabled.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { repaymentCandidates } from '../../../ledger/debtCandidates';
import { type DebtSummary, debtEntryIndex, debtSummary } from '../../../ledger/debts';
import type { Debt } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { AmountSentence } from '../../../ui/display/AmountSentence';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { layout, space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import { Section } from '../../../ui/pages/Section';
import type { Saving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { DebtsProps } from './debtsProps';
import { EntryCandidates } from './EntryCandidates';
import { LinkedRepayments } from './LinkedRepayments';

interface DebtDetailProps extends DebtsProps {
  readonly debt: Debt;
  /**
   * Owned by DebtsModal and not by this sheet, so an error can still be read in the list after the
   * sheet is closed.
   */
  readonly saving: Saving;
  readonly onEdit: () => void;
}

/** Where a debt stands, and the entries that repay it. */
export function DebtDetail({
  wallet,
  debt,
  saving: { busy, error, save },
  onAction,
  onEdit,
  onClose,
}: DebtDetailProps) {
  const shared = useSharedStyles();
  // How many candidates come before the page in view. EntryCandidates hands back the next value,
  // so this component does no arithmetic with it.
  const [offset, setOffset] = useState(0);
  // The links of a debt are looked up in an index of the wallet's entries. That is how an entry
  // that was removed or changed after it was linked comes to light in the summary.
  const summary = debtSummary(debt, debtEntryIndex(wallet));
  const { archived } = debt;
  // Goes with each action of this sheet. It names the debt and the revision that was on screen
  // when the button was pressed, so the receiver can tell if the debt has changed since.
  const mark = { debtId: debt.id, revision: debt.revision };
  // An archived debt offers no new repayments to link, but its present links can still be removed.
  // A chosen entry is sent with its own revision as well as that of the debt; an entry without a
  // revision counts as revision 1. The archive action carries the state that is wanted and not a
  // toggle: for an archived debt it sends archived: false.
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={onClose}>
      <Editor title={{ shown: debt.counterparty }} back onClose={onClose} closeDisabled={busy} feedbackKey={error}>
        <PageGroups>
          <View style={styles.group}>
            <DebtFigures debt={debt} summary={summary} />
            {debtWarnings(summary).map((warning) => (
              <RiskNotice key={warning} message={warning} />
            ))}
            <Button kind="outlined" label={text('Edit debt')} disabled={busy} onPress={onEdit} />
          </View>
          {summary.linked.length > 0 ? (
            <LinkedRepayments
              linked={summary.linked}
              disabled={busy}
              onUnlink={(entryId) => void save(() => onAction({ kind: 'unlink-repayment', ...mark, entryId }))}
            />
          ) : null}
          {archived ? null : (
            <Section
              title={tr('Link an existing repayment')}
              note={tr('Links the full entry to this debt. Editing that entry updates the repayment.')}
            >
              <EntryCandidates
                page={repaymentCandidates(wallet, debt, offset)}
                none={tr(
                  'No eligible repayments. Record a posted entry in Activity with the repayment’s money direction.',
                )}
                disabled={busy}
                onPage={setOffset}
                onChoose={({ id, revision = 1 }) =>
                  void save(() => onAction({ kind: 'link-repayment', ...mark, entryId: id, entryRevision: revision }))
                }
              />
            </Section>
          )}
          <View style={styles.group}>
            <Text style={shared.muted}>{tr('Archiving keeps the links; it does not settle the debt.')}</Text>
            <Button
              kind="outlined"
              label={archived ? text('Reopen debt') : text('Archive debt')}
              disabled={busy}
              onPress={() => void save(() => onAction({ kind: 'archive', ...mark, archived: !archived }))}
            />
          </View>
        </PageGroups>
      </Editor>
    </AccessibleModal>
  );
}

interface DebtFiguresProps {
  readonly debt: Debt;
  readonly summary: DebtSummary;
}

/**
 * The amounts are handed over apart from the translated sentence and matched to its placeholders
 * by name, so a translation may put them in another order. The due date and the note take up no
 * line where they are missing or empty.
 */
function DebtFigures({ debt, summary }: DebtFiguresProps) {
  const shared = useSharedStyles();
  const { openedOn, dueOn, memo } = debt;
  return (
    <View style={[shared.card, styles.figures]}>
      <AmountSentence
        sentence={tr('Original amount: {principal}. Repaid: {repaid}. Still owed: {outstanding}.')}
        amounts={{
          principal: formatCurrency(debt.principalMinor),
          repaid: formatCurrency(summary.repaidMinor),
          outstanding: formatCurrency(summary.outstandingMinor),
        }}
      />
      <View>
        <Text style={shared.muted}>{tr('Opened on {date}', undefined, { date: formatDate(openedOn) })}</Text>
        {dueOn ? <Text style={shared.muted}>{tr('Due on {date}', undefined, { date: formatDate(dueOn) })}</Text> : null}
        {memo ? <Text style={shared.muted}>{memo}</Text> : null}
      </View>
    </View>
  );
}

/** What does not add up any more. */
function debtWarnings({ originUnavailable, overpaidMinor, unavailableCount }: DebtSummary): readonly string[] {
  // The three conditions are independent, so the result holds from none to three sentences, in
  // this order. The sentences differ from one another, which lets DebtDetail use each one as its
  // React key. As an example for the second, links worth 120.00 on a debt of 100.00 name an excess
  // of 20.00.
  return [
    ...(originUnavailable ? [tr('The initial loan entry was removed or changed. Review or remove its link.')] : []),
    ...(overpaidMinor > 0
      ? [
          tr(
            'Linked repayments exceed the original amount by {amount}. Review the links or edit the original amount.',
            undefined,
            { amount: formatCurrency(overpaidMinor) },
          ),
        ]
      : []),
    ...(unavailableCount > 0
      ? [
          tr(
            'Some repayment entries were removed or changed. Unavailable links contribute zero; remove or replace them after reviewing Activity.',
          ),
        ]
      : []),
  ];
}

const styles = StyleSheet.create({
  group: { gap: space.md },
  figures: { gap: space.sm, padding: layout.cardInset },
});
