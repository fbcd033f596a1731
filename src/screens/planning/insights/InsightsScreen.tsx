import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CategoryActivityFilter } from '../../../ledger/activity/activity';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { MonthKey } from '../../../ledger/dates';
import type { Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { HeldPage } from '../../../ui/charts/heldPage';
import { useToday } from '../../../ui/dates/useToday';
import { useScreenInset } from '../../../ui/layout/insets';
import { layout, space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useFoldSplit } from '../../../ui/layout/useFoldSplit';
import { PageTop } from '../../../ui/pages/PageTop';
import { PaneTitle } from '../../../ui/pages/PaneTitle';
import { useTabClearance } from '../../../ui/pages/tabClearance';
import { useInsetScrollToTop } from '../../../ui/tabs/useInsetScrollToTop';
import { useTabHeader } from '../../../ui/tabs/useTabHeader';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { useBudgetProgress } from '../../budgets/useBudgetProgress';
import { BudgetsSection } from './BudgetsSection';
import { SpendingOverview } from './SpendingOverview';
import { AMBIENT, useAmbient } from './useAmbient';
import { useArrangedBudgets } from './useArrangedBudgets';

interface InsightsScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  /** Shows the entries of some categories in the wallet's activity. */
  readonly onOpenCategory: (request: CategoryActivityFilter) => void;
  /** Compares a month with the one before; without a month, the running one. */
  readonly onOpenComparison: (month: MonthKey | undefined) => void;
}

/** Budgets listed below the large dial. */
const FURTHER = 3;
const GAP = space.section;

/** The tab that tells where the money goes: the budgets first, then all spending. */
export function InsightsScreen({ state, onOpenCategory, onOpenComparison }: InsightsScreenProps) {
  const shared = useSharedStyles();
  const today = useToday();
  const report = useBudgetProgress(state.budgets, state.transactions, today);
  const { arranged, page, onPage } = useArrangedBudgets(report, today);
  const shown = arranged[page];
  const awaited = shown?.awaited === true;
  const further = arranged.filter((row) => row !== shown).slice(0, FURTHER);
  const budgeted = [shown, ...further].flatMap((row) =>
    row?.budget.period === 'monthly' ? [row.budget.category] : [],
  );

  const { wide, padding, columns, fold } = useInsightsLayout();
  const [held, setHeld] = useState(false);
  const color = shown && !awaited ? getCategoryColor(state, 'expense', shown.budget.category) : undefined;
  const { ambient, onScroll } = useAmbient(color);
  useTabHeader({ title: tr('Insights'), hidden: wide, tint: ambient?.tint });
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useInsetScrollToTop(scroller);
  const paddingBottom = useTabClearance();
  return (
    <HeldPage value={setHeld}>
      <ScrollView
        ref={scroller}
        style={shared.safe}
        scrollEnabled={!held}
        scrollEventThrottle={32}
        onScroll={onScroll}
        contentContainerStyle={{ paddingTop: wide ? 0 : space.sm, paddingBottom }}
      >
        {ambient ? <View aria-hidden style={[styles.ambient, { backgroundImage: ambient.gradient }]} /> : null}
        <View style={[styles.page, { maxWidth: wide ? layout.workspaceWidth : layout.contentWidth }, padding]}>
          {wide ? <PaneTitle level={1} title={tr('Insights')} /> : <PageTop />}
          <View
            ref={fold.ref}
            onLayout={fold.onLayout}
            style={wide ? [styles.columns, { gap: columns.gap }] : styles.column}
          >
            {state.budgets.length > 0 ? (
              <View style={[{ width: columns.first }, wide && styles.beside]}>
                <BudgetsSection
                  state={state}
                  today={today}
                  report={report}
                  rows={arranged}
                  further={further}
                  page={page}
                  onPage={onPage}
                  width={columns.first}
                  scrollEnabled={!held}
                />
              </View>
            ) : null}
            <View style={{ width: columns.second }}>
              <SpendingOverview
                state={state}
                today={today}
                budgeted={new Set(budgeted)}
                awaited={awaited}
                onOpenCategory={onOpenCategory}
                onOpenComparison={onOpenComparison}
              />
            </View>
          </View>
        </View>
      </ScrollView>
    </HeldPage>
  );
}

/** One column, or two beside each other, which part at the device's fold. */
function useInsightsLayout() {
  const { width, panes: wide } = useContentLayout();
  const insets = useSafeAreaInsets();
  const { left, right } = useScreenInset();
  const fold = useFoldSplit(isRtl());
  const padding = wide
    ? { paddingLeft: GAP + insets.left, paddingRight: GAP + insets.right }
    : { paddingLeft: left, paddingRight: right };
  const limit = wide ? layout.workspaceWidth : layout.contentWidth;
  const content = Math.max(0, Math.min(width, limit) - padding.paddingLeft - padding.paddingRight);
  if (!wide) return { wide, padding, fold, columns: { first: content, second: content, gap: 0 } };
  const { first, gap } = fold.split ?? { first: (content - GAP) / 2, gap: GAP };
  return { wide, padding, fold, columns: { first, second: Math.max(0, content - first - gap), gap } };
}

const styles = StyleSheet.create({
  ambient: {
    position: 'absolute',
    top: -AMBIENT.above,
    start: 0,
    end: 0,
    height: AMBIENT.above + AMBIENT.fade,
    pointerEvents: 'none',
  },
  page: { width: '100%', alignSelf: 'center' },
  column: { gap: space.section },
  columns: { flexDirection: 'row', alignItems: 'flex-start' },
  /** Its heading stands in line with the one inside the card. */
  beside: { paddingTop: layout.cardInset + 1 },
});
