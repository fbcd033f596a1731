import { StyleSheet, View } from 'react-native';
import type { RecurringRule, Wallet } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import type { DeadlineReminderState } from '../../../reminders/reminderSwitch';
import { TextButton } from '../../../ui/controls/TextButton';
import { EmptyState } from '../../../ui/feedback/EmptyState';
import { space } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Editor } from '../../../ui/pages/Editor';
import { PageGroups } from '../../../ui/pages/PageGroups';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { CommitmentsSummary } from './CommitmentsSummary';
import { DeadlineReminderControl } from './DeadlineReminderControl';
import { ScheduleCard } from './ScheduleCard';
import { useSchedules } from './useSchedules';

interface RecurringScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly deadlineReminders: DeadlineReminderState;
  /** Gets all schedules of the wallet. Rejects with the sentence that the person reads. */
  readonly onUpdate: (rules: readonly RecurringRule[]) => Promise<void>;
  /** Leads to a new entry that repeats. */
  readonly onAdd: () => void;
  readonly onClose: () => void;
  /** It is a section of the settings, and opens its page itself. */
  readonly presented?: boolean;
}

const PAGE = 30;

/** Bills, subscriptions and repeating income. */
export function RecurringScreen(props: RecurringScreenProps) {
  const { state, deadlineReminders, onUpdate, onAdd, onClose, presented = false } = props;
  const schedules = useSchedules(state, onUpdate);
  const { rules, busy, panel, saveEdit, editError } = schedules;
  const { shown, showMore } = useFirstRows(rules, PAGE);
  const frame = {
    title: text('Repeating transactions'),
    onClose,
    saveAction: saveEdit && {
      label: busy ? text('Saving…') : text('Save changes'),
      disabled: busy,
      onPress: saveEdit,
    },
  };
  const content = (
    <>
      {rules.length > 0 ? (
        <View style={styles.top}>
          <CommitmentsSummary state={state} />
          <TextButton
            icon="add"
            label={text('Add repeating transaction')}
            disabled={busy || panel !== undefined}
            onPress={onAdd}
          />
        </View>
      ) : (
        <EmptyState
          icon="repeat-outline"
          title={text('No repeating transactions')}
          text={text('Add a bill or income and turn on “Make this repeat”.')}
          action={{ label: text('Add repeating transaction'), icon: 'add', onPress: onAdd }}
        />
      )}
      <View style={styles.list}>
        {shown.map((rule) => (
          <ScheduleCard key={rule.id} rule={rule} schedules={schedules} />
        ))}
        {showMore ? <TextButton label={text('Load more entries')} onPress={showMore} /> : null}
        <DeadlineReminderControl value={deadlineReminders} />
      </View>
    </>
  );
  return presented ? (
    <SettingsSectionPage {...frame} busy={busy} error={editError}>
      {content}
    </SettingsSectionPage>
  ) : (
    <Editor {...frame} closeLabel={text('Close repeating transactions')} closeDisabled={busy} feedbackKey={editError}>
      <PageGroups>{content}</PageGroups>
    </Editor>
  );
}

const styles = StyleSheet.create({ top: { gap: space.sm }, list: { gap: space.md } });
