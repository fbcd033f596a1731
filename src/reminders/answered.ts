import { type Moment, moment, msBetween } from '../platform/moment';

/** How long a call may take, counted in steps of a second. */
const ANSWER_SECONDS = 5;
/** How long nothing more is asked of a system that did not answer. */
const REST_MS = 60_000;

let silentSince: Moment | undefined;

/**
 * Asks the system for something about notifications. Saving and unlocking wait for some of these calls, so one that is
 * never answered fails, and the next ones fail at once. Not for prompts, which wait for a person.
 */
export async function answered<T>(call: () => Promise<T>): Promise<T> {
  if (silentSince && msBetween(silentSince, moment()) < REST_MS) throw unanswered();
  silentSince = undefined;
  const wait = startWaiting();
  try {
    return await Promise.race([call(), wait.over]);
  } finally {
    wait.end();
  }
}

/**
 * In short steps, because timers rest while the app does: a single long one would be over at the very moment the app
 * wakes up, before an answer that has been ready for hours.
 */
function startWaiting() {
  let timer: ReturnType<typeof setInterval> | undefined;
  const over = new Promise<never>((_, reject) => {
    let seconds = 0;
    timer = setInterval(() => {
      seconds += 1;
      if (seconds < ANSWER_SECONDS) return;
      silentSince = moment();
      reject(unanswered());
    }, 1000);
  });
  return { over, end: () => clearInterval(timer) };
}

const unanswered = () => new Error('This device does not answer about notifications. Try again in a minute.');
