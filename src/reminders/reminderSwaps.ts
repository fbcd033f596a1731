/** Two ways to put one scheduled reminder in the place of another, so that a failure in between leaves one of them. */
import { CombinedError } from '../platform/combinedError';

/** Gives the identifier of the new reminder, or nothing where none is wanted. */
type Create = () => Promise<string | undefined>;
type Cancel = (identifier: string) => Promise<void>;

/** `commit` stores which reminder is in force; the old one goes only after that. */
export async function commitReminderSchedule(
  previous: string | undefined,
  create: Create,
  cancel: Cancel,
  commit: (identifier: string | undefined) => Promise<void>,
): Promise<string | undefined> {
  const next = await create();
  try {
    await commit(next);
  } catch (error) {
    if (next && next !== previous) {
      await cancel(next).catch((second) => {
        throw new CombinedError(
          'The reminder change was not saved and its temporary notification could not be removed. Retry after checking notification settings.',
          [error, second],
        );
      });
    }
    throw error;
  }
  if (previous && previous !== next) {
    await cancel(previous).catch((cause) => {
      throw new Error(
        'Your reminder choice was saved, but an earlier notification could not be removed. Retry or reopen Quonda to finish cleanup.',
        { cause },
      );
    });
  }
  return next;
}

/** For a caller that stores the result itself. */
export async function replaceReminderSchedule(
  previous: string | undefined,
  create: Create,
  cancel: Cancel,
): Promise<string | undefined> {
  const next = await create();
  if (!previous || previous === next) return next;
  try {
    await cancel(previous);
  } catch (error) {
    if (next) {
      await cancel(next).catch((second) => {
        throw new CombinedError(
          'Could not finish changing reminders. More than one reminder may be scheduled. Check notification settings before trying again.',
          [error, second],
        );
      });
    }
    throw error;
  }
  return next;
}
