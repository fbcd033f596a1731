import { StyleSheet, Text, View } from 'react-native';
import type { CategoryActivityFilter } from '../../../ledger/activity/activity';
import { getCategoryColor, getDistinctPaletteColor } from '../../../ledger/categories/colors';
import { monthOf } from '../../../ledger/dates';
import { type MeterGroup, meterEntries, meterGroups } from '../../../ledger/spending/meters';
import type { Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { space } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { CategoryMeter } from './CategoryMeter';
import { MeterLine } from './MeterLine';
import { changeSince, comparesMonths, type ShownSpending, type ToneText } from './spendingWords';

interface SpendingMetersProps {
  readonly state: Wallet;
  readonly shown: ShownSpending;
  /** Categories whose monthly budget stands beside the card. While the month runs, they need no meter. */
  readonly budgeted: ReadonlySet<string>;
  readonly onOpenCategory: (request: CategoryActivityFilter) => void;
}

const LIMIT = 5;
const NOTHING: ReadonlySet<string> = new Set();

/** Which categories took how much of the spending. */
export function SpendingMeters({ state, shown, budgeted, onOpenCategory }: SpendingMetersProps) {
  const shared = useSharedStyles();
  const { border } = useThemeColors();
  const { period, today, timeline } = shown;
  const running = period === monthOf(today);
  const groups = meterGroups(timeline.categories, running ? budgeted : NOTHING, LIMIT);
  const spent = [...timeline.categories.values()].reduce((sum, amount) => sum + Math.max(0, amount), 0);
  if (groups.length === 0) {
    return (
      <View style={styles.none}>
        <Text style={shared.explanation}>
          {spent > 0
            ? tr('All of this month’s spending is in your budgets.')
            : tr('Record an expense to see the breakdown.')}
        </Text>
        <MeterLine filled={0} color={border} />
      </View>
    );
  }
  return (
    <View>
      {groups.map((group) => {
        const words = { label: groupLabel(state, group), color: groupColor(state, group, groups) };
        return (
          <CategoryMeter
            // An entry that is read belongs to its period.
            key={`${period} ${group.other ? 'other' : `category ${group.names[0]}`}`}
            {...words}
            amount={group.amount}
            share={group.amount > 0 ? group.amount / spent : 0}
            change={changeOf(group, shown)}
            entriesOf={() => meterEntries(state.transactions, period, new Set(group.names))}
            onOpen={() =>
              onOpenCategory({
                ...words,
                period: running ? 'month' : 'all',
                selections: group.names.map((category) => ({ category, type: 'expense' })),
              })
            }
          />
        );
      })}
      {groups.some(({ amount }) => amount < 0) ? (
        <Text style={shared.muted}>{tr('Negative amounts mean refunds exceeded spending in that category.')}</Text>
      ) : null}
    </View>
  );
}

function groupLabel(state: Wallet, { names, other }: MeterGroup): string {
  return other ? tr('Other') : categoryLabel(state, 'expense', names[0] ?? '');
}

function groupColor(state: Wallet, { names, other }: MeterGroup, groups: readonly MeterGroup[]): string {
  if (!other) return getCategoryColor(state, 'expense', names[0] ?? '');
  const alone = groups.filter((group) => !group.other);
  return getDistinctPaletteColor(alone.map((group) => getCategoryColor(state, 'expense', group.names[0] ?? '')));
}

function changeOf({ names, amount }: MeterGroup, { timeline }: ShownSpending): ToneText | undefined {
  const { previousCategories } = timeline;
  if (!previousCategories || !comparesMonths(timeline) || amount <= 0) return undefined;
  return changeSince(
    names.reduce((sum, name) => sum + (previousCategories.get(name) ?? 0), 0),
    amount,
  );
}

const styles = StyleSheet.create({ none: { gap: space.md } });
