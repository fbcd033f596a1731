import { deliversNotifications } from '../../../platform/notifications';
import { DATED_REMINDERS } from '../../reminderKinds';
import type { Root } from '../../root';
import { followBackupReminder } from './followBackupReminder';
import { followDatedReminders } from './followDatedReminders';
import { followNewEntries } from './followNewEntries';

/** Keeps every reminder in step with the vault while it is open. A browser has none. */
export function followReminders(root: Root): () => void {
  if (!deliversNotifications) return () => undefined;
  const stop = [
    followBackupReminder(root), // first, because saves wait for it
    followNewEntries(root),
    ...DATED_REMINDERS.map((kind) => followDatedReminders(root, kind)),
  ];
  return () => {
    for (const stopOne of stop) stopOne();
  };
}
