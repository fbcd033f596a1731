import { StyleSheet, Text, View } from 'react-native';
import { monthlyCommitments, scheduleRuns } from '../../../ledger/recurring/commitments';
import type { RecurringRule, Wallet } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { listed, text, tr } from '../../../localization/translate';
import { fittedSize } from '../../../ui/display/fittedSize';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { layout, PAGE_WIDTH, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

/** What the wallet's schedules cost in an average month, and when the next one is due. */
export function CommitmentsSummary({ state: { recurringEntries } }: { readonly state: Wallet }) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const total = monthlyTotal(recurringEntries);
  return (
    <View style={[shared.card, styles.summary]}>
      {total === undefined ? null : <MonthlyCost total={total} />}
      <Text style={styles.count}>{runningSchedules(recurringEntries)}</Text>
      <HelpInfo
        title={text('Calculation details')}
        text={text(
          'Uses each expense’s next scheduled price. Daily bills use 365 payments per year, weekly bills 52, and fortnightly bills 26. Custom intervals divide the corresponding average; monthly and yearly bills use calendar periods. This is an average, not this month’s bill total.',
        )}
      />
    </View>
  );
}

function MonthlyCost({ total }: { readonly total: bigint }) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { width } = useContentLayout();
  const amount = formatCurrency(total);
  const room = Math.min(width, PAGE_WIDTH) - 2 * (layout.screenInset + layout.cardInset);
  const style = [styles.amount, { fontSize: fittedSize(amount, type.figure.fontSize, room) }];
  return (
    <>
      <Text style={shared.muted}>{tr('Average monthly cost')}</Text>
      <View style={styles.figure}>
        {total <= Number.MAX_SAFE_INTEGER ? (
          <AnimatedNumberText value={amount} numericValue={Number(total)} style={style} />
        ) : (
          <Text selectable style={style}>
            {amount}
          </Text>
        )}
        <Text style={shared.explanation}>{tr('per month')}</Text>
      </View>
    </>
  );
}

/** The page that can repair a schedule opens without the sum that it spoils. */
function monthlyTotal(rules: readonly RecurringRule[]): bigint | undefined {
  try {
    return monthlyCommitments(rules);
  } catch {
    return undefined;
  }
}

/** Such as "Active schedules: 9, Next due: 26 Mar 2026". */
function runningSchedules(rules: readonly RecurringRule[]): string {
  const running = rules.filter(scheduleRuns);
  const count = tr('Active schedules: {count}', undefined, { count: formatUiNumber(running.length) });
  const [next] = running.map(({ nextDate }) => nextDate).sort();
  return listed(count, next && tr('Next due: {date}', undefined, { date: formatDate(next) }));
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    summary: { paddingHorizontal: layout.cardInset, paddingTop: layout.cardInset, paddingBottom: space.xs },
    figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.figure },
    count: { color: colors.inkSoft, ...type.text },
  }),
);
