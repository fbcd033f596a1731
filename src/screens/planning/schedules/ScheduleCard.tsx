import { StyleSheet, View } from 'react-native';
import { recurringMoneyAtDate } from '../../../ledger/occurrences';
import { asksToConfirm } from '../../../ledger/recurring/catchUp';
import { scheduleEnded } from '../../../ledger/recurring/commitments';
import { switchRecurringMode } from '../../../ledger/recurring/scheduleEdits';
import { setRecurringActive } from '../../../ledger/recurring/schedules';
import { formatCurrency } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Row, RowInitial, RowText } from '../../../ui/controls/Row';
import { Switch } from '../../../ui/controls/Switch';
import { TextButton } from '../../../ui/controls/TextButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { layout, space, type } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { useStayInView } from '../../../ui/layout/useStayInView';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { LoggingMode } from './LoggingMode';
import { ScheduleEditPanel } from './ScheduleEditPanel';
import { ScheduleNotes } from './ScheduleNotes';
import { ScheduleRemoval } from './ScheduleRemoval';
import type { ScheduleProps } from './scheduleProps';
import { scheduleLines } from './scheduleTexts';

/** One schedule, and all that can be done with it. */
export function ScheduleCard(props: ScheduleProps) {
  const { rule, schedules } = props;
  const shared = useSharedStyles();
  const styles = useStyles();
  const panel = schedules.panel?.ruleId === rule.id ? schedules.panel : undefined;
  return (
    <View ref={useStayInView(panel !== undefined)} role="group" aria-label={rule.title} style={shared.card}>
      <ScheduleHead {...props} />
      <ScheduleNotes {...props} />
      {panel?.kind === 'edit' ? <ScheduleEditPanel {...props} draft={panel.draft} /> : null}
      {schedules.failedId === rule.id && panel?.kind !== 'edit' ? (
        <ErrorText message={schedules.error} style={styles.error} />
      ) : null}
      {panel?.kind === 'removal' ? (
        <ScheduleRemoval {...props} priceDate={panel.priceDate} />
      ) : (
        <View style={styles.actions}>
          <TextButton
            icon="create-outline"
            label={text('Edit schedule')}
            disabled={schedules.busy}
            focusRef={schedules.opener(rule.id)}
            onPress={() => schedules.edit(rule)}
          />
          <TextButton
            quiet
            label={text('Remove')}
            disabled={schedules.busy}
            onPress={() => schedules.askToRemove(rule)}
          />
        </View>
      )}
    </View>
  );
}

function ScheduleHead({ rule, schedules: { wallet, busy, panel, change } }: ScheduleProps) {
  const styles = useStyles();
  const { title, active, nextDate } = rule;
  const { amount } = recurringMoneyAtDate(rule, nextDate);
  const resting = busy || panel?.kind === 'removal';
  return (
    <>
      <Row last start={<RowInitial name={title.trim() || 'R'} />}>
        <RowText label={title} value={scheduleLines(rule)} />
        <View style={useLargeText() ? styles.below : styles.end}>
          <AnimatedNumberText value={formatCurrency(amount)} numericValue={amount} style={styles.amount} />
          <Switch
            label={tr(active ? text('Pause {name}') : text('Resume {name}'), undefined, { name: title })}
            on={active}
            onChange={(on) => void change(rule, () => setRecurringActive(rule, on))}
            disabled={resting || scheduleEnded(rule)}
          />
        </View>
      </Row>
      <LoggingMode
        asks={asksToConfirm(wallet, rule)}
        disabled={resting}
        onSwitch={() => void change(rule, () => switchRecurringMode(rule))}
      />
    </>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    /** The switch's touch area reaches below the texts, so that the amount stands in line with the name. */
    end: { alignItems: 'flex-end', marginBottom: -10 },
    below: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    amount: { color: colors.ink, ...type.strong },
    error: { paddingHorizontal: layout.cardInset, paddingBottom: space.md },
    actions: {
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.xs, // for the ring of a button that has the focus, which the card would cut off
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: space.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
  }),
);
