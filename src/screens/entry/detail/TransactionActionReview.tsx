import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isTransferFee } from '../../../ledger/entryFields';
import type { Transaction } from '../../../ledger/types';
import { formatDate, formatOriginalCurrency } from '../../../localization/formattingStore';
import { listed, text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ErrorBelow } from '../../../ui/feedback/ErrorBelow';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { layout, space, type } from '../../../ui/layout/tokens';
import { Editor } from '../../../ui/pages/Editor';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { entryTitle } from '../../rows/entryWords';

interface TransactionActionReviewProps {
  readonly action: 'edit' | 'delete';
  readonly transaction: Transaction;
  /** Its schedule still stands, so later entries can be meant as well. */
  readonly repeats: boolean;
  readonly busy: boolean;
  /** English source text, empty when nothing failed. */
  readonly error: string;
  readonly onCancel: () => void;
  /** Hears whether the later planned entries of the schedule are meant, too. */
  readonly onChoose: (includeFollowing: boolean) => void;
}

/** What a person reads before an entry is deleted or one of a schedule is changed. */
export function TransactionActionReview({ onCancel, onChoose, ...review }: TransactionActionReviewProps) {
  const { action, transaction, repeats, busy, error } = review;
  const styles = useStyles();
  const deletes = action === 'delete';
  const kind = deletes ? 'destructive' : 'outlined';
  const [chosen, setChosen] = useState<boolean>();
  const workOf = (includeFollowing: boolean) => ({
    busy: busy && chosen === includeFollowing,
    busyLabel: text('Saving…'),
    disabled: busy && chosen !== includeFollowing,
    onPress: () => {
      setChosen(includeFollowing);
      onChoose(includeFollowing);
    },
  });
  return (
    <Editor
      title={deletes ? text('Delete transaction?') : text('Edit repeating transaction')}
      onClose={onCancel}
      closeDisabled={busy}
    >
      <View style={styles.column}>
        <EntryCard transaction={transaction} />
        <Text style={styles.text}>{tr(explanation(action))}</Text>
        {deletes ? (
          <RiskNotice
            message={text(
              'Undo is only for your latest deletion in this session. It is lost when you lock or close Quonda.',
            )}
          />
        ) : null}
        {deletes && transaction.transferGroupId ? (
          <Text style={styles.text}>
            {isTransferFee(transaction)
              ? tr('Only this fee will be deleted. The transfer stays.')
              : tr('Both sides of this transfer and its linked fee will be deleted together.')}
          </Text>
        ) : null}
        {repeats ? <Text style={styles.text}>{tr(scheduleNote(action))}</Text> : null}
        <ErrorBelow message={error} advice={text('Try again or cancel.')}>
          <Button kind="outlined" label={text('Cancel')} disabled={busy} onPress={onCancel} />
          <Button
            kind={deletes && !repeats ? 'delete' : kind}
            label={firstChoice(action, repeats)}
            {...workOf(false)}
          />
          {repeats ? (
            <Button
              kind={kind}
              label={deletes ? text('Delete this and future entries') : text('Edit this and future entries')}
              {...workOf(true)}
            />
          ) : null}
        </ErrorBelow>
      </View>
    </Editor>
  );
}

function EntryCard({ transaction }: Pick<TransactionActionReviewProps, 'transaction'>) {
  const { amount, baseCurrency, baseMinorDigits, date } = transaction;
  const shared = useSharedStyles();
  const styles = useStyles();
  return (
    <View style={[shared.card, styles.card]}>
      <Text style={styles.title}>{entryTitle(transaction)}</Text>
      <Text style={shared.muted}>
        {listed(formatOriginalCurrency(amount, baseCurrency, baseMinorDigits), formatDate(date))}
      </Text>
    </View>
  );
}

function explanation(action: TransactionActionReviewProps['action']): string {
  return action === 'delete'
    ? text('Remove this entry from your wallet. You can undo after deletion.')
    : text('Choose whether to edit only this entry or also change later planned entries and the repeating amount.');
}

function scheduleNote(action: TransactionActionReviewProps['action']): string {
  return action === 'delete'
    ? text(
        'Deleting this and future entries also removes later planned entries and stops the repeat. Other recorded entries stay unchanged.',
      )
    : text('Other recorded entries and schedule dates stay unchanged.');
}

function firstChoice(action: TransactionActionReviewProps['action'], repeats: boolean): string {
  if (action === 'edit') return text('Edit only this entry');
  return repeats ? text('Delete only this entry') : text('Delete transaction');
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    column: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 18 },
    card: { padding: layout.cardInset, gap: space.xs },
    title: { color: colors.ink, ...type.heading },
    text: { color: colors.inkSoft, ...type.text },
  }),
);
