import { RecurringScreen } from '../../screens/planning/schedules/RecurringScreen';
import { updateRecurring } from '../commands/planning';
import { openEntryEditor } from './entries/entryEditor';
import { useDeadlineReminders } from './settings/reminderSwitches';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

interface SchedulesProps {
  /** It is a section of the settings. */
  readonly presented?: boolean;
  readonly onClose: () => void;
}

/** What repeats in the active wallet. */
export function Schedules({ presented, onClose }: SchedulesProps) {
  const { root, wallet } = useOpenVault();
  const shell = useShell();
  const addRepeating = () => {
    onClose();
    openEntryEditor(shell, { repeating: true });
  };
  return (
    <RecurringScreen
      state={wallet}
      deadlineReminders={useDeadlineReminders()}
      onUpdate={(rules) => updateRecurring(root, rules, wallet.recurringEntries)}
      onAdd={addRepeating}
      onClose={onClose}
      presented={presented}
    />
  );
}
