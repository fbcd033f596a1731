import { useStore } from '../../ui/display/useStore';
import { SidePage } from '../../ui/pages/SidePage';
import { Schedules } from './Schedules';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** What repeats, over the whole shell while it is open. */
export function SchedulesSurface() {
  const { root } = useOpenVault();
  const { view } = useShell();
  const opened = useStore(view, ({ over }) => over === 'schedules');
  const reviewing = useStore(root.deadlineReminders, (reminders) => reminders.reviewing);
  const close = () => {
    if (opened) view.set({ over: undefined });
    root.deadlineReminders.set({ reviewing: false });
  };
  return (
    <SidePage beside={false} visible={opened || reviewing} onRequestClose={close}>
      <Schedules onClose={close} />
    </SidePage>
  );
}
