import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { walletDigits } from '../../../ledger/recordDigits';
import { goalFunds } from '../../../ledger/savingsGoals';
import type { SavingsGoal } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { layout, space, type } from '../../../ui/layout/tokens';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { PlanList } from '../PlanList';
import { GoalDetail } from './GoalDetail';
import { GoalForm } from './GoalForm';
import type { GoalsProps } from './goalsProps';
import { allocatedOfTarget, goalStatus } from './goalTexts';

/** What the wallet's balance is saved for. */
export function SavingsGoalsModal({ wallet, onAction, onClose }: GoalsProps) {
  const { savingsGoals: goals = [] } = wallet.settings;
  const [selectedId, select] = useState<string>();
  /** Without a goal, the form makes one. */
  const [form, openForm] = useState<{ readonly goal: SavingsGoal | undefined }>();
  const selected = goals.find(({ id }) => id === selectedId);
  const pages = (
    <>
      {selected ? (
        <GoalDetail
          wallet={wallet}
          goal={selected}
          onAction={onAction}
          onEdit={() => openForm({ goal: selected })}
          onClose={() => select(undefined)}
        />
      ) : null}
      {form ? <GoalForm {...form} wallet={wallet} onAction={onAction} onClose={() => openForm(undefined)} /> : null}
    </>
  );
  return (
    <SettingsSectionPage title={text('Savings goals')} above={pages} onClose={onClose}>
      <Funds wallet={wallet} />
      <PlanList
        plans={goals}
        rowOf={(goal) => ({
          icon: 'flag-outline',
          label: goal.name,
          value: `${allocatedOfTarget(goal)}\n${goalStatus(goal)}`,
        })}
        selectedId={selectedId}
        onSelect={({ id }) => select(id)}
        icon="flag-outline"
        invitation={text('Create a goal, then allocate part of your recorded balance.')}
        createLabel={text('Create savings goal')}
        onCreate={() => openForm({ goal: undefined })}
        moreLabel={text('Show more goals')}
        archivedLabel={text('Show archived goals')}
        hideLabel={text('Hide archived goals')}
      />
    </SettingsSectionPage>
  );
}

/** What is left to allocate, or missing. */
function Funds({ wallet }: Pick<GoalsProps, 'wallet'>) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { available, shortfall } = goalFunds(wallet);
  return (
    <View style={styles.funds}>
      <View style={[shared.card, styles.available]}>
        <AnimatedNumberText
          value={tr('Unallocated balance: {amount}', undefined, { amount: formatCurrency(available) })}
          numericValue={available}
          style={styles.amount}
        />
      </View>
      <Text style={shared.muted}>{tr('Allocated money stays in your wallet.')}</Text>
      <HelpInfo
        title={text('How goals work')}
        text={{
          shown: tr(
            'For example, allocating {amount} to a holiday goal reserves that amount in your plan. Releasing it makes it available for other goals; neither action moves money.',
            undefined,
            { amount: formatCurrency(100 * 10 ** walletDigits(wallet)) },
          ),
        }}
      />
      {shortfall > 0 ? (
        <RiskNotice
          message={tr(
            'Goal allocations exceed the current recorded balance by {amount}. Release allocations or record funds that actually arrived.',
            undefined,
            { amount: formatCurrency(shortfall) },
          )}
        />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    funds: { gap: space.sm },
    available: { padding: layout.cardInset },
    amount: { color: colors.ink, ...type.heading },
  }),
);
