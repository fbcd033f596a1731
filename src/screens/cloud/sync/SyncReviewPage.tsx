/*
 * Shows the state of a sync review and gathers one pick for each conflict. The page chooses
 * between the review, the offline line and a short status text. In a review, a conflict's
 * alternatives become version cards worded by `conflictWords`, and a pick travels up through
 * `onChoose` into `picks`, keyed by path. A pick counts only while its fingerprint equals that of
 * the conflict. Once the whole list has such picks, the confirm button hands the map of choices to
 * `now`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { SyncChoice, SyncReview, SyncReviewConflict } from '../../../cloud/sync/syncReview';
import type { Debt } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { type Version, VersionChoice } from '../../../ui/controls/VersionChoice';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { heading } from '../../../ui/interaction/heading';
import { readWhenChanged } from '../../../ui/interaction/readAloud';
import { space, type } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Section } from '../../../ui/pages/Section';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { SyncActions } from '../cloudScreenProps';
import { alternativeLabel, conflictTitle, deletionText, valueLines } from './conflictWords';
import { OfflineLine } from './OfflineLine';
import type { ReviewChoices } from './useReviewChoices';

interface SyncReviewPageProps {
  readonly actions: SyncActions;
  /**
   * Held by the caller and not in this component, so the picks don't depend on the page staying
   * mounted.
   */
  readonly picks: ReviewChoices;
}

/** Everything that two devices have changed differently, for their owner to decide. */
export function SyncReviewPage({ actions, picks }: SyncReviewPageProps) {
  const shared = useSharedStyles();
  const { review, busy, offline } = actions;
  // A review goes before the other states: it stays on screen while a sync runs or the device is
  // offline, and shows the offline line at its own end.
  if (review) return <Review review={review} actions={actions} picks={picks} />;
  // `busy` is tested too, so that a running attempt reads as syncing even while `offline` is still
  // set.
  if (offline && !busy) return <OfflineLine offline />; // there may well be conflicts
  return <Text style={shared.explanation}>{busy ? tr('Syncing…') : tr('No conflicts to review.')}</Text>;
}

interface ReviewProps extends SyncReviewPageProps {
  readonly review: SyncReview;
}

/**
 * Limits only the rows that are drawn. Progress and the confirm button count the full list.
 */
const SHOWN = 25;

function Review({ review: { conflicts }, actions, picks }: ReviewProps) {
  const { busy, offline, now, refreshReview } = actions;
  const { choices, choose } = picks;
  const styles = useStyles();
  const shared = useSharedStyles();
  const { shown, showMore } = useFirstRows(conflicts, SHOWN);
  // A pick made for another fingerprint doesn't count, as the versions it was made from have
  // changed since. With 3 conflicts and 2 picks, one of them outdated, `done` is 1, and 1 < 3
  // keeps the confirm button disabled. Conflicts still hidden behind the load button count as open
  // too.
  const done = conflicts.filter(({ path, fingerprint }) => choices.get(path)?.fingerprint === fingerprint).length;
  const progress = tr('Reviewed {done} of {count}', undefined, { done, count: conflicts.length });
  return (
    <Section
      title={tr('Review sync conflicts')}
      note={tr('Choose a version for each difference. Changes apply only after confirmation.')}
    >
      <Text {...readWhenChanged} style={shared.muted}>
        {progress}
      </Text>
      {shown.map((conflict) => (
        <Conflict
          key={conflict.path}
          conflict={conflict}
          choice={choices.get(conflict.path)}
          disabled={busy}
          onChoose={(choice) => choose(conflict.path, choice)}
        />
      ))}
      {showMore ? (
        <Button kind="outlined" label={text('Load more conflicts')} disabled={busy} onPress={showMore} />
      ) : null}
      <View style={styles.answers}>
        <Button
          style={styles.answer}
          label={text('Confirm sync choices')}
          busy={busy}
          busyLabel={text('Syncing…')}
          disabled={done < conflicts.length}
          onPress={() => now(choices)}
        />
        <Button
          style={styles.answer}
          kind="outlined"
          label={text('Refresh conflict review')}
          disabled={busy}
          onPress={refreshReview}
        />
      </View>
      <OfflineLine offline={offline} />
    </Section>
  );
}

interface ConflictProps {
  readonly conflict: SyncReviewConflict;
  /**
   * What is stored for this path, which may belong to an earlier fingerprint. The card then shows
   * nothing as selected, in line with the progress count.
   */
  readonly choice: SyncChoice | undefined;
  readonly disabled: boolean;
  readonly onChoose: (choice: SyncChoice) => void;
}

function Conflict({ conflict, choice, disabled, onChoose }: ConflictProps) {
  const styles = useStyles();
  const shared = useSharedStyles();
  const { path, alternatives, fingerprint } = conflict;
  const title = conflictTitle(conflict);
  const note = collectionNote(path);
  // Runs over all versions, so the references of each can be compared in one help text. A deletion
  // has the value undefined and adds nothing.
  const links = alternatives.flatMap(({ value }) => linkedEntries(value));
  const choose = (version: string) => {
    const side = alternatives[0]?.id === version ? 'local' : 'remote';
    // The version id names the exact alternative, which `side` can't do among several cloud
    // copies. The fingerprint ties the pick to this state of the conflict.
    onChoose({ side, version, fingerprint });
  };
  return (
    <View style={styles.conflict}>
      <Text {...heading(3)} style={styles.title}>
        {title}
      </Text>
      {note ? <Text style={shared.muted}>{note}</Text> : null}
      <VersionChoice
        label={title}
        versions={alternatives.map((alternative, place): Version<string> => {
          // Undefined unless the alternative is a deletion. Spreading undefined adds no property,
          // so `deletion` is then absent from the version altogether.
          const deletion = deletionText(path, alternative);
          return {
            value: alternative.id,
            label: alternativeLabel(conflict, place),
            lines: valueLines(conflict, alternative.value),
            ...(deletion && { deletion }),
          };
        })}
        value={choice?.fingerprint === fingerprint ? choice.version : undefined}
        onChange={choose}
        disabled={disabled}
      />
      {links.length > 0 ? <HelpInfo title={text('Linked entry references')} text={links.join('\n\n')} /> : null}
    </View>
  );
}

/**
 * Goals and debts are chosen as whole lists, not item by item, which the person has to know before
 * picking. Other paths get no note.
 */
function collectionNote(path: string): string | undefined {
  if (path.endsWith('/settings/savingsGoals')) {
    return tr('This choice keeps one complete goal collection and its allocation history.');
  }
  if (!path.endsWith('/settings/debts')) return undefined;
  return tr(
    'This choice keeps one complete debt collection and its entry links. Repayment amounts come from the transactions kept after review; review linked entries afterward.',
  );
}

/** What the debts of a collection refer to, for somebody who has to compare that. */
function linkedEntries(value: unknown): readonly string[] {
  // A single record, a plain value or a deletion has no list of debts to look through.
  if (!Array.isArray(value)) return [];
  // `in` throws on a string or number, so the object test has to come first. Having
  // `principalMinor` is what marks a debt; goals and category names drop out here.
  const debts: readonly Debt[] = value.filter((item) => item instanceof Object && 'principalMinor' in item);
  // Empty parts leave no blank line. A debt of Ana with the repayments e1 and e2 and no origin
  // entry becomes "Ana" and "e1, e2" on two lines.
  return debts.map(({ counterparty, repaymentEntryIds, originEntryId }) =>
    [counterparty, repaymentEntryIds.join(', '), originEntryId].filter(Boolean).join('\n'),
  );
}

/**
 * The two answers share a row where 2 × 280 and the gap fit. Elsewhere they wrap, and each grows
 * to the full width.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    conflict: { gap: space.sm },
    answers: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
    answer: { flexGrow: 1, flexBasis: 280 },
    title: { color: colors.ink, ...type.label },
  }),
);
