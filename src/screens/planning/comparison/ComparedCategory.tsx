import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { CategoryComparison } from '../../../ledger/periodComparison';
import type { Minor, Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { labelled, tr } from '../../../localization/translate';
import { ShareLine } from '../../../ui/charts/ShareLine';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { Icon } from '../../../ui/icons/Icon';
import { OUTLINE_INSIDE, pressedFill } from '../../../ui/interaction/pressedFill';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { spoken } from '../../../ui/interaction/spoken';
import { iconSize, layout, space, type } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import {
  COMPARED_PERIODS,
  type ComparedPeriod,
  changeText,
  periodLabel,
  useChangeColor,
  usePeriodColor,
} from './comparedPeriod';

interface ComparedCategoryProps {
  readonly wallet: Wallet;
  readonly compared: CategoryComparison;
  readonly expanded: boolean;
  readonly onToggle: () => void;
  readonly last: boolean;
}

/** A category's spending in both periods. Where refunds prevail, it can be opened for an explanation. */
export function ComparedCategory({ wallet, compared, expanded, onToggle, last }: ComparedCategoryProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const large = useLargeText();
  const colors = useThemeColors();
  const label = categoryLabel(wallet, 'expense', compared.category);
  const change = changeText(compared.change);
  const changeColor = useChangeColor(-compared.change);
  const scale = Math.max(Math.abs(compared.current), Math.abs(compared.previous), 1);
  const explained = compared.current < 0 || compared.previous < 0;
  const head = (
    <>
      <Text style={styles.label}>{label}</Text>
      {explained ? (
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={colors.muted} />
      ) : null}
      <Text style={[styles.change, { color: changeColor }]}>{change}</Text>
    </>
  );
  const title = spoken(label, labelled(tr('Change between periods'), change));
  return (
    <View style={[styles.category, !last && styles.divided]}>
      {explained ? (
        <Pressable
          role="button"
          aria-label={rowLabel(title)}
          aria-expanded={expanded}
          onPress={onToggle}
          style={(state) => [
            styles.head,
            large && styles.wrapped,
            styles.control,
            OUTLINE_INSIDE,
            pressedFill(state, colors),
          ]}
        >
          {head}
        </Pressable>
      ) : (
        <View accessible role="group" aria-label={title} style={[styles.head, large && styles.wrapped]}>
          {head}
        </View>
      )}
      {COMPARED_PERIODS.map((period) => (
        <Spending key={period} category={label} period={period} amount={compared[period]} scale={scale} />
      ))}
      {explained && expanded ? (
        <Text style={[shared.muted, styles.explanation]}>
          {tr('Negative spending means refunds exceeded purchases.')}
        </Text>
      ) : null}
    </View>
  );
}

interface SpendingProps {
  readonly category: string;
  readonly period: ComparedPeriod;
  readonly amount: Minor;
  readonly scale: Minor;
}

function Spending({ category, period, amount, scale }: SpendingProps) {
  const styles = useStyles();
  const shown = formatCurrency(amount);
  return (
    <View accessible role="group" aria-label={spoken(category, periodLabel(period), shown)} style={styles.spending}>
      <View style={styles.line}>
        <ShareLine share={Math.abs(amount) / scale} color={usePeriodColor(period)} />
      </View>
      <Text style={[styles.amount, period === 'previous' && styles.previous]}>{shown}</Text>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    category: { paddingBottom: space.md, gap: space.xs },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    head: {
      paddingHorizontal: layout.cardInset,
      paddingTop: space.md,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.sm,
    },
    wrapped: { flexWrap: 'wrap' },
    control: { minHeight: layout.controlHeight, paddingVertical: space.sm },
    label: { flexShrink: 1, minWidth: 0, color: colors.ink, ...type.strong },
    change: { flexGrow: 1, flexShrink: 0, fontVariant: ['tabular-nums'], ...type.strong, textAlign: 'end' },
    spending: { paddingHorizontal: layout.cardInset, flexDirection: 'row', alignItems: 'center', gap: space.md },
    line: { flex: 1 },
    amount: { minWidth: 96, color: colors.ink, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'end' },
    previous: { color: colors.muted },
    explanation: { paddingHorizontal: layout.cardInset },
  }),
);
