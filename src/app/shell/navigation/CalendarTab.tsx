import { CalendarScreen } from '../../../screens/wallet/calendar/CalendarScreen';
import { useStore } from '../../../ui/display/useStore';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { openEntryDetails } from '../entries/entryDetails';
import { useOpenVault } from '../useOpenVault';
import { useShell, useShownEntryId } from '../useShell';
import { chooseDate } from './tabChanges';

export function CalendarTab() {
  const { wallet } = useOpenVault();
  const shell = useShell();
  const selectedDate = useStore(shell.view, (view) => view.selectedDate);
  const shownEntryId = useShownEntryId();
  return (
    <NativeTabRoot>
      <CalendarScreen
        state={wallet}
        selectedDate={selectedDate}
        onSelectedDateChange={(date) => chooseDate(shell, date)}
        selectedTransactionId={shownEntryId}
        onOpenTransaction={(entry) => openEntryDetails(shell, entry)}
      />
    </NativeTabRoot>
  );
}
