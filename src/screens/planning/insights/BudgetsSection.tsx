import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { DateKey, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { radius, space, type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { BudgetRows } from '../../budgets/BudgetRows';
import type { BudgetReport } from '../../budgets/useBudgetProgress';
import { AllBudgets } from './AllBudgets';
import { BudgetPager } from './BudgetPager';
import { rangeText } from './dayTexts';

interface BudgetsSectionProps {
  readonly state: Wallet;
  readonly today: DateKey;
  readonly report: BudgetReport;
  readonly rows: readonly BudgetProgress[];
  /** Listed below the dial. */
  readonly further: readonly BudgetProgress[];
  readonly page: number;
  readonly onPage: (page: number) => void;
  readonly width: number;
  readonly scrollEnabled: boolean;
}

/** The budgets of the running periods: one as a large dial, the next ones below it, all of them in a sheet. */
export function BudgetsSection(props: BudgetsSectionProps) {
  const { state, today, report, rows, further, page, onPage, width, scrollEnabled } = props;
  const [allShown, setAllShown] = useState(false);
  const shown = rows[page];
  const period = shown && rangeText(shown.start, shown.end);
  const note = shown?.awaited ? tr('Calculating budgets…') : period;
  const focus = (id: string) => onPage(rows.findIndex(({ budget }) => budget.id === id));
  const viewAll = { label: text('View all'), onPress: () => setAllShown(true) };
  return (
    <Section
      block
      tinted
      title={tr('Budgets')}
      note={note}
      action={rows.length > 1 + further.length ? viewAll : undefined}
    >
      {report.failed ? <ErrorText message={UNAVAILABLE} /> : null}
      {shown ? (
        <>
          <BudgetPager
            state={state}
            today={today}
            rows={rows}
            width={width}
            page={page}
            onPage={onPage}
            scrollEnabled={scrollEnabled}
          />
          {rows.length > 1 ? <PageMarks page={page} count={rows.length} /> : null}
          {further.length > 0 ? <BudgetRows state={state} today={today} rows={further} onFocus={focus} /> : null}
        </>
      ) : null}
      <AllBudgets
        visible={allShown}
        state={state}
        today={today}
        rows={rows}
        onFocus={(id) => {
          setAllShown(false);
          focus(id);
        }}
        onClose={() => setAllShown(false)}
      />
    </Section>
  );
}

const UNAVAILABLE = text(
  'Budget totals are unavailable. Your saved records are unchanged. Review your limits and rollover history.',
);

const MOST_DOTS = 10;

function PageMarks({ page, count }: { readonly page: number; readonly count: number }) {
  const styles = useStyles();
  const words = tr('Budget {page} of {count}', undefined, { page: page + 1, count });
  if (count > MOST_DOTS) return <Text style={styles.counted}>{words}</Text>;
  return (
    <View accessible role="group" aria-label={words} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
        <View key={index} style={[styles.dot, index === page && styles.current]} />
      ))}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    counted: { color: colors.inkSoft, ...type.caption, textAlign: 'center' },
    dots: { flexDirection: 'row', justifyContent: 'center', gap: space.sm },
    dot: { width: 6, height: 6, borderRadius: radius.round, backgroundColor: colors.muted, opacity: 0.35 },
    current: { backgroundColor: colors.ink, opacity: 1 },
  }),
);
