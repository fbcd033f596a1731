import { useEffect, useState } from 'react';
import { tr } from '../../../localization/translate';
import { calendarDay } from '../../../screens/wallet/calendar/calendarEntries';
import { useToday } from '../../../ui/dates/useToday';
import { useStore } from '../../../ui/display/useStore';
import { Leaving } from '../../../ui/motion/Leaving';
import { noteCalendarAddHint } from '../../commands/preferences';
import { useOpenVault, useRootState } from '../useOpenVault';
import { useShell } from '../useShell';
import { AddEntryCoachmark } from './AddEntryCoachmark';

/** Shows the way to the add button, once on a device: where the calendar first has nothing on a day. */
export function AddEntryIntroduction({ sidebar }: { readonly sidebar: boolean }) {
  const { visible, dismiss } = useAddEntryIntroduction(useIsEmptyDayShown());
  const message = sidebar
    ? tr('Use Add transaction in the sidebar to add an entry for this day.')
    : tr('Use + below to add an entry for this day.');
  return (
    <Leaving>{visible ? <AddEntryCoachmark beside={sidebar} message={message} onDismiss={dismiss} /> : null}</Leaving>
  );
}

function useIsEmptyDayShown(): boolean {
  const { root, wallet } = useOpenVault();
  const { view, editor, details } = useShell();
  const { tab, selectedDate, scrolledAway } = useStore(view);
  const isEditing = useStore(editor, ({ open }) => open);
  const isReading = useStore(details, ({ open }) => open);
  const isReviewing = useStore(root.deadlineReminders, ({ openRequested }) => openRequested);
  const isTold = useRootState(({ notice, saveError }) => notice !== '' || saveError !== ''); // at the same place
  const today = useToday();
  if (tab !== 'Calendar' || scrolledAway || isEditing || isReading || isReviewing || isTold) return false;
  return calendarDay(wallet, selectedDate ?? today).entries.length === 0;
}

function useAddEntryIntroduction(active: boolean): { readonly visible: boolean; readonly dismiss: () => void } {
  const { root } = useOpenVault();
  const known = useRootState(({ deviceSettings }) => deviceSettings?.introHints?.calendarAdd === true);
  const [stage, setStage] = useState<'waiting' | 'shown' | 'over'>('waiting');
  const visible = stage === 'shown';
  if (stage === 'waiting' && active && !known) setStage('shown');
  if (visible && !active) setStage('over');
  useEffect(() => {
    if (visible) void noteCalendarAddHint(root);
  }, [visible, root]);
  return { visible, dismiss: () => setStage('over') };
}
