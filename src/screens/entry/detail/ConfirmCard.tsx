import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isForecast, isTransferFee } from '../../../ledger/entryFields';
import type { DateKey, Transaction } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { Row } from '../../../ui/controls/Row';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { useToday } from '../../../ui/dates/useToday';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { heading } from '../../../ui/interaction/heading';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface ConfirmCardProps {
  readonly transaction: Transaction;
  readonly busy: boolean;
  readonly onConfirm: (date: DateKey) => void;
  /** Where a rate is reviewed, and an early payment gets its day. */
  readonly onEdit: () => void;
}

/** Asks whether the money of a planned entry has moved. */
export function ConfirmCard({ transaction, busy, onConfirm, onEdit }: ConfirmCardProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  if (transaction.date > useToday()) {
    // Neither can be given another day.
    if (isForecast(transaction) || isTransferFee(transaction)) return null;
    return <Text style={shared.explanation}>{tr('Already paid? Edit the entry and set the day it happened.')}</Text>;
  }
  return (
    <View style={[shared.card, styles.card]}>
      <Text {...heading(2)} style={styles.heading}>
        {tr('Did the money move?')}
      </Text>
      {isTransferFee(transaction) ? (
        <Text style={shared.explanation}>{tr('This records the whole transfer with its fee.')}</Text>
      ) : null}
      {transaction.needsRateReview ? (
        <Button label={text('Review conversion')} disabled={busy} onPress={onEdit} />
      ) : (
        <ConfirmDay transaction={transaction} busy={busy} onConfirm={onConfirm} />
      )}
    </View>
  );
}

function ConfirmDay({ transaction, busy, onConfirm }: Omit<ConfirmCardProps, 'onEdit'>) {
  const shared = useSharedStyles();
  const today = useToday();
  const [chosen, setChosen] = useState(transaction.date === today ? today : undefined);
  const [open, setOpen] = useState(false);
  const [error, setError] = useState('');
  const choose = (day: DateKey) => {
    if (day > today) return setError(text('Choose the day the money moved, on or before today.'));
    setChosen(day);
    setError('');
    setOpen(false);
  };
  const confirms = chosen !== undefined && chosen <= today;
  return (
    <>
      <View>
        <Text style={shared.muted}>{tr('Date money moved')}</Text>
        <DayButton chosen={chosen} open={open} busy={busy} onPress={() => setOpen(!open)} />
      </View>
      {open && !busy ? (
        <>
          <DateStrip compact persistent selectedDate={chosen ?? transaction.date} onChange={choose} />
          <ErrorText lines={1} message={error} />
        </>
      ) : null}
      <Button
        label={text('Confirm amount and record')}
        busy={busy}
        busyLabel={text('Saving…')}
        disabled={!confirms}
        onPress={() => confirms && onConfirm(chosen)}
      />
    </>
  );
}

interface DayButtonProps {
  readonly chosen: DateKey | undefined;
  readonly open: boolean;
  readonly busy: boolean;
  readonly onPress: () => void;
}

function DayButton({ chosen, open, busy, onPress }: DayButtonProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const caption = tr('Date money moved');
  const day = chosen && formatDate(chosen, { year: 'numeric', month: 'long', day: 'numeric' });
  return (
    <View style={styles.day}>
      <Row
        last
        icon="calendar-outline"
        // A day alone would not tell a browser's screen reader what it is for.
        aria-label={day ? `${caption}, ${day}` : rowLabel(caption, tr('Choose date'))}
        aria-expanded={open}
        disabled={busy}
        onPress={onPress}
      >
        <Text style={[styles.dayText, !day && styles.missing]}>{day ?? tr('Choose the date it happened')}</Text>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={colors.muted} />
      </Row>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset, gap: space.md },
    heading: { color: colors.ink, ...type.heading },
    day: {
      marginTop: space.xs,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.control,
      overflow: 'hidden',
    },
    dayText: { flex: 1, color: colors.ink, ...type.body },
    missing: { color: colors.muted },
  }),
);
