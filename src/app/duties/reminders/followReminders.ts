import { deliversNotifications } from '../../../platform/notifications';
import type { Root } from '../../root';
import { followBackupReminder } from './followBackupReminder';
import { followDatedReminders } from './followDatedReminders';
import { followNewEntries } from './followNewEntries';
import { DEADLINES, RATE_REVIEWS } from './reminderKinds';

/** Keeps every reminder in step with the vault while it is open. A browser has none. */
export function followReminders(root: Root): () => void {
  if (!deliversNotifications) return () => undefined;
  const stop = [
    followBackupReminder(root), // first, because saves wait for it
    followNewEntries(root),
    followDatedReminders(root, DEADLINES),
    followDatedReminders(root, RATE_REVIEWS),
  ];
  return () => {
    for (const stopOne of stop) stopOne();
  };
}
