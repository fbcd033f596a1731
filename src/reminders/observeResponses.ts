import type { NotificationResponse, NotificationResponseSource } from '../platform/notificationsContract';
import { DEADLINE_PREFIX, RATE_REVIEW_PREFIX } from './plannedReminder';

/** How many responses are remembered, so that one that arrives in two ways opens its page once. */
const REMEMBERED = 128;

/** Calls `open` when somebody taps the reminder of a deadline. Returns how to end that. */
export const observeDeadlineResponses = (source: NotificationResponseSource, open: () => void) =>
  observe(source, DEADLINE_PREFIX, 'recurring', open);

/** The same for saved exchange rates. */
export const observeRateReviewResponses = (source: NotificationResponseSource, open: () => void) =>
  observe(source, RATE_REVIEW_PREFIX, 'rates', open);

/** The same for backups. The system names those reminders. */
export const observeBackupResponses = (source: NotificationResponseSource, open: () => void) =>
  observe(source, '', 'backup', open);

function observe(source: NotificationResponseSource, prefix: string, route: string, open: () => void): () => void {
  const keyOf = ({ action, identifier, data, deliveredAt }: NotificationResponse) => {
    const counts = action === source.defaultAction && identifier.startsWith(prefix) && data.route === route;
    return counts && Number.isFinite(deliveredAt) ? `${identifier}:${deliveredAt}` : undefined;
  };
  const seen = new Set<string>();
  const handle = (response: NotificationResponse) => {
    const key = keyOf(response);
    if (!key) return;
    if (!seen.has(key)) {
      open();
      seen.add(key);
      const [oldest = key] = seen;
      if (seen.size > REMEMBERED) seen.delete(oldest);
    }
    const last = source.last();
    if (last && keyOf(last) === key) source.clear();
  };
  const stop = source.subscribe(handle);
  try {
    const last = source.last();
    if (last) handle(last);
  } catch (error) {
    stop();
    throw error;
  }
  return stop;
}
