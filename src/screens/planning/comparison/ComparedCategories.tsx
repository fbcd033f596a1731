import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CategoryComparison } from '../../../ledger/periodComparison';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { space } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { ComparedCategory } from './ComparedCategory';
import { COMPARED_PERIODS, periodLabel } from './comparedPeriod';
import { PeriodDot } from './PeriodDot';

interface ComparedCategoriesProps {
  readonly wallet: Wallet;
  readonly categories: readonly CategoryComparison[];
  /** They have a column of their own. */
  readonly beside: boolean;
}

const PAGE = 20;

/** Where the money went in both periods, the largest change first. */
export function ComparedCategories({ wallet, categories, beside }: ComparedCategoriesProps) {
  const shared = useSharedStyles();
  const [expanded, expand] = useState<string>();
  const byChange = [...categories].sort((a, b) => Math.abs(b.change) - Math.abs(a.change));
  const { shown, showMore } = useFirstRows(byChange, PAGE);
  return (
    <Section title={tr('Spending by category')} besideControl={beside}>
      {shown.length > 0 ? (
        <View style={shared.card}>
          {shown.map((compared, index) => (
            <ComparedCategory
              key={compared.category}
              wallet={wallet}
              compared={compared}
              expanded={expanded === compared.category}
              onToggle={() => expand(expanded === compared.category ? undefined : compared.category)}
              last={index === shown.length - 1}
            />
          ))}
        </View>
      ) : (
        <Text style={shared.explanation}>{tr('No spending in either period.')}</Text>
      )}
      {showMore ? <TextButton label={text('Show more categories')} onPress={showMore} /> : null}
      <View style={styles.legend}>
        {COMPARED_PERIODS.map((period) => (
          <View key={period} style={styles.sign}>
            <PeriodDot period={period} />
            <Text style={shared.muted}>{periodLabel(period)}</Text>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.lg, rowGap: space.xs },
  sign: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
