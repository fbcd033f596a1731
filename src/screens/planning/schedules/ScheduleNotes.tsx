import { StyleSheet, Text, View } from 'react-native';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { useToday } from '../../../ui/dates/useToday';
import { AmountSentence } from '../../../ui/display/AmountSentence';
import { layout, space } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { ScheduleProps } from './scheduleProps';
import { scheduleNotes } from './scheduleTexts';

const PRICE_PAGE = 20;

/** The deadlines of a schedule and its coming prices. */
export function ScheduleNotes({ rule, schedules: { wallet, busy, askToRemove } }: ScheduleProps) {
  const shared = useSharedStyles();
  const notes = scheduleNotes(wallet, rule, useToday());
  const coming = (rule.priceChanges ?? []).filter(({ effectiveDate }) => effectiveDate >= rule.nextDate);
  const { shown, showMore } = useFirstRows(coming, PRICE_PAGE);
  if (notes.length === 0 && coming.length === 0) return null;
  return (
    <View style={styles.notes}>
      {notes.map((note) => (
        <Text key={note} style={shared.muted}>
          {note}
        </Text>
      ))}
      {shown.map(({ amount, effectiveDate }) => (
        <View key={effectiveDate} style={styles.price}>
          <AmountSentence
            sentence={tr('{amount} from {date}')}
            amounts={{ amount: formatCurrency(amount), date: formatDate(effectiveDate) }}
          />
          <TextButton
            quiet
            label={text('Remove scheduled price change')}
            disabled={busy}
            onPress={() => askToRemove(rule, effectiveDate)}
          />
        </View>
      ))}
      {showMore ? <TextButton label={text('Show more price changes')} onPress={showMore} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { paddingHorizontal: layout.cardInset, paddingBottom: space.md, gap: space.xs },
  price: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.md,
  },
});
