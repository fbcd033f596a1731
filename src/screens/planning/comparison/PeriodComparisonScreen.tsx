import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MonthKey } from '../../../ledger/dates';
import type { ComparisonPeriods } from '../../../ledger/periodComparison';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { Segmented } from '../../../ui/menus/Segmented';
import { Editor } from '../../../ui/pages/Editor';
import { ComparedCategories } from './ComparedCategories';
import { ComparedDates } from './ComparedDates';
import { ComparedTotals } from './ComparedTotals';
import { type ComparisonPreset, monthChoice, presetChoice } from './comparisonPresets';
import { usePeriodComparison } from './usePeriodComparison';

interface PeriodComparisonProps {
  /** The active wallet. */
  readonly wallet: Wallet;
  /** The month to begin with, against the one before it. Absent for the running month. */
  readonly month: MonthKey | undefined;
  readonly onBack: () => void;
}

/** What was earned and spent in two periods, side by side. */
export function PeriodComparisonScreen({ wallet, month, onBack }: PeriodComparisonProps) {
  const { panes: beside } = useContentLayout();
  const [{ preset, periods }, choose] = useState(() => monthChoice(month));
  const [editing, setEditing] = useState(false);
  const { result, error } = usePeriodComparison(wallet.transactions, periods);

  const choosePreset = (next: ComparisonPreset) => {
    choose(next === 'custom' ? { preset: next, periods } : presetChoice(next));
    setEditing(next === 'custom');
  };
  const changeDates = (next: ComparisonPeriods) => choose({ preset: 'custom', periods: next });
  const toggleEditing = () => {
    changeDates(periods);
    setEditing(!editing);
  };
  return (
    <Editor title={text('Compare periods')} back closeLabel={text('Back to Insights')} onClose={onBack}>
      <View style={[styles.blocks, beside && styles.columns]}>
        <View style={[styles.blocks, beside && styles.narrow]}>
          <View style={styles.group}>
            <Segmented
              label={tr('Comparison dates')}
              options={[
                { value: 'month', label: tr('This month') },
                { value: 'last', label: tr('Last month') },
                { value: 'custom', label: tr('Custom') },
              ]}
              value={preset}
              onChange={choosePreset}
            />
            <ComparedDates periods={periods} editing={editing} onToggle={toggleEditing} onChange={changeDates} />
          </View>
          <ComparedTotals comparison={result} error={error} />
        </View>
        <View style={[styles.blocks, beside && styles.wide]}>
          {result ? <ComparedCategories wallet={wallet} categories={result.categories} beside={beside} /> : null}
          {result || error ? ( // the categories would push it down
            <HelpInfo
              title={text('Report details')}
              text={text(
                'Only posted entries through today are included. Transfers and balance corrections are excluded. Negative spending means refunds exceeded purchases. Change is current minus previous.',
              )}
            />
          ) : null}
        </View>
      </View>
    </Editor>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.section },
  group: { gap: space.md },
  columns: { flexDirection: 'row' },
  narrow: { flex: 4 },
  wide: { flex: 5 },
});
