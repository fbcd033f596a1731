/*
 * Lets a person choose how many backup versions to keep, and remove old ones at once. A choice is
 * first checked and put into words, and is stored only when saved from that review. `CleanUp`
 * works from the same choice: it lists the candidates for removal and the versions that stay, then
 * passes the candidates to `versions.remove` on confirmation. Both parts let `retentionCandidates`
 * judge whether a count is allowed.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { retentionCandidates } from '../../../cloud/storage/backupFiles';
import type { CloudFile } from '../../../cloud/storage/storageTypes';
import { text, tr } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { Button } from '../../../ui/controls/Button';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { DetailRow } from '../../../ui/controls/DetailRow';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { heading } from '../../../ui/interaction/heading';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Section } from '../../../ui/pages/Section';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { uploadTime } from '../lastBackupLines';
import type { BackupVersions } from './useBackupVersions';
import { keptVersions } from './VersionHistory';

interface RetentionSettingsProps {
  readonly versions: BackupVersions;
  /** The number of versions to keep, as it is stored; none for the standard schedule. */
  readonly retention: number | undefined;
  readonly onRetention: (count: number | undefined) => Promise<void>;
  /**
   * This version is never offered for cleanup, whatever the policy says, and is taken into account
   * for the list of kept ones.
   */
  readonly protectedId: string | undefined;
  readonly disabled: boolean;
}

const COUNTS = [3, 5, 10, 20];

/** How many versions are kept, and the way to remove at once what is too old for that. */
export function RetentionSettings({ retention, onRetention, ...props }: RetentionSettingsProps) {
  const shared = useSharedStyles();
  const fields = useFieldStyles();
  // A draft that starts from the stored number. A later change of `retention` doesn't reach it, as
  // state takes its first value only once.
  const [choice, setChoice] = useState(retention);
  // While true, the choice is locked, so that the policy being read is the one that gets saved.
  const [reviewing, setReviewing] = useState(false);
  const [issue, setIssue] = useState('');
  const { busy, error, save } = useSaving();
  // Adds a stored number that isn't among the usual ones, or it would have no option to show as
  // selected. With 7 stored the list is 3, 5, 7, 10, 20; with 5 the set drops the duplicate. The
  // comparator is needed because a plain sort compares as text and would put 10 before 3.
  const counts = [...new Set([...COUNTS, ...(retention === undefined ? [] : [retention])])].sort((a, b) => a - b);
  const disabled = props.disabled || busy;
  const review = () => {
    // An empty text means the choice can be used. It clears an earlier message and opens the
    // review; otherwise the message shows and the review stays closed.
    const wrong = choiceIssue(choice);
    setIssue(wrong);
    setReviewing(!wrong);
  };
  const saveChoice = async () => {
    // Closes only after success. A failed save leaves the review open, with the error below it,
    // for another try.
    if (await save(() => onRetention(choice))) setReviewing(false);
  };
  return (
    <Section title={tr('Backup retention')}>
      <Text style={shared.explanation}>
        {tr(
          'Old versions are removed only after a new backup is confirmed, and the 3 newest are always kept. Sync history is kept separately.',
        )}
      </Text>
      <Text {...heading(3)} style={fields.label}>
        {tr('Versions to keep')}
      </Text>
      <ChoiceGroup
        label={tr('Versions to keep')}
        options={[
          { value: '', label: tr('Standard schedule') },
          ...counts.map((count) => ({
            value: String(count),
            label: tr('Keep {count} versions', undefined, { count }),
          })),
        ]}
        value={choice === undefined ? '' : String(choice)}
        onChange={(value) => setChoice(value === '' ? undefined : Number(value))}
        disabled={disabled || reviewing}
      />
      {reviewing ? (
        <>
          <Text style={shared.explanation}>{policyText(choice)}</Text>
          <Button
            label={text('Save retention')}
            busy={busy}
            disabled={props.disabled}
            onPress={() => void saveChoice()}
          />
          <Button kind="outlined" label={text('Cancel')} disabled={disabled} onPress={() => setReviewing(false)} />
        </>
      ) : (
        <Button kind="outlined" label={text('Review retention policy')} disabled={disabled} onPress={review} />
      )}
      <ErrorText message={issue || error} />
      <CleanUp key={props.versions.files ? 'listed' : 'unlisted'} {...props} choice={choice} />
    </Section>
  );
}

function policyText(count: number | undefined): string {
  // No number stands for the standard schedule, which has to be spelled out because no single
  // count describes it.
  if (count === undefined) {
    return tr(
      'After each successful backup, keep every version from the last 7 days, one a week for the 4 weeks before, and one a month for the 12 months before. Older versions for that vault are removed.',
    );
  }
  return tr(
    'After each successful backup, keep {count} versions and remove older versions for that vault.',
    undefined,
    {
      count,
    },
  );
}

/** Why so many can't be kept, as English source text. */
function choiceIssue(choice: number | undefined): string {
  try {
    // Called with no files, just to see whether it throws for this count. The result isn't used,
    // and nothing is removed.
    retentionCandidates([], choice);
    return '';
  } catch (error) {
    return errorMessage(error, '');
  }
}

interface CleanUpProps extends Omit<RetentionSettingsProps, 'retention' | 'onRetention'> {
  readonly choice: number | undefined;
}

const SHOWN = 50;

function CleanUp({ versions, protectedId, disabled, choice }: CleanUpProps) {
  const { files, busy, remove } = versions;
  // Undefined as long as no review is open. The parent changes the key of this component when
  // `files` first arrives, which starts it afresh.
  const [candidates, setOld] = useState<readonly CloudFile[]>();
  // Compares by identity. With candidates b and c, removing c elsewhere leaves only b. Should a
  // refresh bring new objects for the same files, none match, and the confirm button is disabled
  // at 0.
  const old = candidates?.filter((file) => files?.includes(file)); // one can have been removed by itself
  const [issue, setIssue] = useState('');
  // The confirm button takes `disabled` and `busy` apart, to show that it is working; the other
  // buttons just rest.
  const resting = disabled || busy;
  const review = () => {
    const wrong = choiceIssue(choice);
    setIssue(wrong);
    // Worked out once, when the review is asked for. The protected version is taken out here,
    // before it can reach the count or the removal. A refused count leaves the state undefined, so
    // only its message shows.
    setOld(wrong ? undefined : retentionCandidates(files ?? [], choice).filter(({ id }) => id !== protectedId));
  };
  const confirm = async (candidates: readonly CloudFile[]) => {
    // The review closes after the removal has finished, so its list and the busy button stay in
    // sight until then.
    await remove(candidates);
    setOld(undefined);
  };
  // An empty list is not the same as undefined: it opens the review with a count of 0 and nothing
  // to confirm.
  if (!old) {
    return (
      <>
        <Button
          kind="outlined"
          label={text('Review old versions to remove')}
          disabled={resting || !files}
          onPress={review}
        />
        <ErrorText message={issue} />
      </>
    );
  }
  return (
    <>
      <RiskNotice
        message={tr(
          'Remove {count} older backup versions? The newest versions for each vault will be kept.',
          undefined,
          { count: old.length },
        )}
      />
      <VersionTimes files={old} disabled={resting} more={text('Show more versions to remove')} />
      <KeptVersions files={files ?? []} protectedId={protectedId} />
      <Button
        kind="delete"
        label={text('Confirm cleanup')}
        busy={busy}
        disabled={disabled || old.length === 0}
        onPress={() => void confirm(old)}
      />
      <Button kind="outlined" label={text('Cancel')} disabled={resting} onPress={() => setOld(undefined)} />
    </>
  );
}

interface VersionTimesProps {
  readonly files: readonly CloudFile[];
  readonly disabled: boolean;
  readonly more: string;
}

function VersionTimes({ files, disabled, more }: VersionTimesProps) {
  const shared = useSharedStyles();
  const { shown, showMore } = useFirstRows(files, SHOWN);
  // Comes after the hooks, which React needs to run in the same order at each render.
  if (files.length === 0) return null;
  return (
    <>
      <View style={shared.card}>
        {shown.map((file, position) => (
          <DetailRow key={file.id} label={uploadTime(file)} value="" last={position === shown.length - 1} />
        ))}
      </View>
      {showMore ? <Button kind="outlined" label={more} disabled={disabled} onPress={showMore} /> : null}
    </>
  );
}

/**
 * Shows what would remain beside what would go, so both can be checked before confirming. It goes
 * through `files` and keeps their order, and stops at 50 with no button for more.
 */
function KeptVersions({ files, protectedId }: Pick<CleanUpProps, 'protectedId'> & { files: readonly CloudFile[] }) {
  const shared = useSharedStyles();
  const kept = keptVersions(files, protectedId);
  return files
    .filter(({ id }) => kept.has(id))
    .slice(0, SHOWN)
    .map((file) => (
      <Text key={file.id} style={shared.muted}>
        {tr('Kept for recovery: {date}', undefined, { date: uploadTime(file) })}
      </Text>
    ));
}
