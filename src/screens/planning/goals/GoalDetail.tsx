/*
 * Shows one savings goal on a sheet, with its progress, the controls for its allocation, the rows
 * for editing and archiving, and the history. A single saving state is shared with GoalAllocation,
 * so a change begun in either place disables the controls of both, and an error from either
 * appears in the same editor. The allocated sum is worked out from the goal at each render, and
 * changes come back through the goal prop.
 */
import { StyleSheet, Text, View } from 'react-native';
import { goalAllocated } from '../../../ledger/savingsGoals';
import type { GoalContribution, SavingsGoal } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { labelled, text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { ProgressBar } from '../../../ui/controls/ProgressBar';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { TextButton } from '../../../ui/controls/TextButton';
import { fittedSize } from '../../../ui/display/fittedSize';
import { layout, PAGE_WIDTH, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import { Section } from '../../../ui/pages/Section';
import { useSaving } from '../../../ui/pages/useSaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { GoalAllocation } from './GoalAllocation';
import type { GoalsProps } from './goalsProps';
import { allocatedOfTarget, goalStatus } from './goalTexts';

interface GoalDetailProps extends GoalsProps {
  readonly goal: SavingsGoal;
  readonly onEdit: () => void;
}

/** How far a goal has come, and what can be done for it. */
export function GoalDetail({ wallet, goal, onAction, onEdit, onClose }: GoalDetailProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const saving = useSaving();
  const { busy, error, clearError, save } = saving;
  const { id, revision, archived } = goal;
  // Serves both directions: it sends the opposite of the present state, so the same function
  // archives an open goal and reopens an archived one. The revision tells the receiver which state
  // of the goal the person was looking at.
  const archive = () => void save(() => onAction({ kind: 'archive', goalId: id, revision, archived: !archived }));
  // The error is cleared first, so that an old message is not still standing here when the person
  // comes back from the form.
  const edit = () => {
    clearError();
    onEdit();
  };
  // An archived goal has a button to reopen it in place of the allocation controls, so nothing can
  // be set aside for it until then. Its card also loses the archive row, which is why the edit row
  // is the last one exactly when the goal is archived. The history stays in both states, but is
  // left out while it is empty.
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={onClose}>
      <Editor title={{ shown: goal.name }} back onClose={onClose} closeDisabled={busy} feedbackKey={error}>
        <PageGroups>
          <GoalProgress goal={goal} />
          {archived ? (
            <Button kind="outlined" label={text('Reopen savings goal')} busy={busy} onPress={archive} />
          ) : (
            <GoalAllocation wallet={wallet} goal={goal} saving={saving} onAction={onAction} />
          )}
          <View style={styles.group}>
            <View style={shared.card}>
              <SettingsRow
                icon="pencil-outline"
                label={tr('Edit savings goal')}
                last={archived}
                disabled={busy}
                onPress={edit}
              />
              {archived ? null : (
                <SettingsRow
                  icon="archive-outline"
                  label={tr('Archive and release allocation')}
                  trailing={null}
                  last
                  disabled={busy}
                  onPress={archive}
                />
              )}
            </View>
            {archived ? null : (
              <Text style={shared.muted}>
                {tr(
                  'Archiving releases this goal’s allocation and keeps its history. It does not spend or move money.',
                )}
              </Text>
            )}
          </View>
          {goal.contributions.length > 0 ? <GoalHistory contributions={goal.contributions} /> : null}
        </PageGroups>
      </Editor>
    </AccessibleModal>
  );
}

/**
 * Shows the allocated sum in large type beside the target, then the bar and a sentence on how the
 * goal stands. The two amounts are grouped under one label, so a screen reader gets them as one
 * statement and not as two loose numbers.
 */
function GoalProgress({ goal }: Pick<GoalDetailProps, 'goal'>) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const allocated = goalAllocated(goal);
  const amount = formatCurrency(allocated);
  const { width } = useContentLayout();
  // The page grows no wider than PAGE_WIDTH and has an inset on both sides. If the inset were 16
  // and PAGE_WIDTH 700, a width of 390 would leave 358 for the amount, and a width of 1200 would
  // leave 668.
  const room = Math.min(width, PAGE_WIDTH) - 2 * layout.screenInset;
  // Worked out from the formatted text, because its length depends on the currency and the format
  // as well as on the sum. The display size is the starting point.
  const fontSize = fittedSize(amount, type.display.fontSize, room);
  return (
    <View style={styles.group}>
      <View accessible role="group" aria-label={allocatedOfTarget(goal)} style={styles.figure}>
        <AnimatedNumberText value={amount} numericValue={allocated} style={[styles.allocated, { fontSize }]} />
        <Text style={styles.target}>{tr('of {amount}', undefined, { amount: formatCurrency(goal.targetMinor) })}</Text>
      </View>
      <ProgressBar label={allocatedOfTarget(goal)} value={allocated} max={goal.targetMinor} />
      <Text style={shared.muted}>{goalStatus(goal)}</Text>
    </View>
  );
}

/**
 * How many changes the history shows at first, handed to useFirstRows.
 */
const HISTORY_PAGE = 20;

function GoalHistory({ contributions }: Pick<SavingsGoal, 'contributions'>) {
  const styles = useStyles();
  // Puts the newest change first. The list is copied before it is reversed, since reverse works in
  // place and would turn round the goal's own list, whose last item GoalAllocation takes as the
  // latest change.
  const { shown, showMore } = useFirstRows([...contributions].reverse(), HISTORY_PAGE);
  return (
    <Section title={tr('Allocation history')}>
      {shown.map((contribution) => (
        <Text key={contribution.id} style={styles.contribution}>
          {contributionText(contribution)}
        </Text>
      ))}
      {showMore ? <TextButton label={text('Show more entries')} onPress={showMore} /> : null}
    </Section>
  );
}

/** Such as "6 Mar 2026: +€150.00". */
function contributionText({ createdAt, amountMinor, reverses }: GoalContribution): string {
  // The second argument asks for a plus sign on amounts above zero. A release is negative and
  // needs no such request: 15000 minor units get the plus, -5000 do not.
  const change = labelled(formatDate(createdAt), formatCurrency(amountMinor, amountMinor > 0));
  // An undo is a contribution of its own that names the one it reverses, so both stay in the
  // history and this one is marked.
  return reverses === undefined ? change : `${change} (${tr('Undo')})`;
}

/**
 * The target and the history use digits of equal width, so that amounts line up from row to row.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    group: { gap: space.sm },
    figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
    allocated: { color: colors.ink, ...type.display },
    target: { color: colors.muted, fontVariant: ['tabular-nums'], ...type.text },
    contribution: { color: colors.inkSoft, fontVariant: ['tabular-nums'], ...type.text },
  }),
);
