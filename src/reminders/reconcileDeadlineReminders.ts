import { CombinedError } from '../platform/combinedError';
import { DEADLINE_PREFIX, type PlannedReminder } from './plannedReminder';

/** The notifications of the device, as far as dated reminders need them. */
export interface ReminderScheduler {
  /** What is scheduled. One whose `fireAt` is no number is scheduled anew. */
  readonly list: () => Promise<readonly PlannedReminder[]>;
  readonly cancel: (identifier: string) => Promise<unknown>;
  /** Takes the place of what is scheduled under the same identifier. */
  readonly schedule: (reminder: PlannedReminder) => Promise<unknown>;
}

/** Leaves exactly the planned reminders of one kind scheduled. `assertCurrent` throws once nobody wants them any more. */
export async function reconcileDeadlineReminders(
  planned: readonly PlannedReminder[],
  scheduler: ReminderScheduler,
  assertCurrent = () => {},
  prefix = DEADLINE_PREFIX,
): Promise<void> {
  assertCurrent();
  const listed = (await scheduler.list()).filter(({ identifier }) => identifier.startsWith(prefix));
  const standing = new Map(listed.map(({ identifier, fireAt }) => [identifier, fireAt]));
  const wanted = new Set(planned.map(({ identifier }) => identifier));
  const failures: unknown[] = [];
  for (const identifier of standing.keys()) {
    assertCurrent();
    // One that changes is replaced below: without it, a lock right after this would leave none.
    if (!wanted.has(identifier)) await scheduler.cancel(identifier).catch((error) => failures.push(error));
  }
  if (failures.length > 0) {
    throw new CombinedError('Could not remove old deadline reminders. Retry to finish updating them.', failures);
  }
  for (const reminder of planned) {
    assertCurrent();
    const { identifier, fireAt } = reminder;
    if (standing.get(identifier) === fireAt) continue;
    try {
      await scheduler.schedule(reminder);
    } catch (error) {
      failures.push(error);
      continue;
    }
    if (!standing.has(identifier)) await withdrawUnlessCurrent(identifier, scheduler, assertCurrent);
  }
  if (failures.length > 0) {
    throw new CombinedError('Some deadline reminders could not be scheduled. Retry to finish updating them.', failures);
  }
}

/** Nobody may want a reminder any more that was just scheduled. */
export async function withdrawUnlessCurrent(
  identifier: string,
  { cancel }: Pick<ReminderScheduler, 'cancel'>,
  assertCurrent: () => void,
): Promise<void> {
  try {
    assertCurrent();
  } catch (outdated) {
    await cancel(identifier).catch((error) => {
      throw new CombinedError('A deadline reminder may remain scheduled. Open Quonda to review reminders.', [
        outdated,
        error,
      ]);
    });
    throw outdated;
  }
}
