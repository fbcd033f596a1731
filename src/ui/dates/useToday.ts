import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { dateKey } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';

const CHECK_MS = 60_000;

let today = dateKey(new Date());
let midnight: ReturnType<typeof setTimeout> | undefined;
let stop: (() => void) | undefined;
const listeners = new Set<() => void>();

/** Today's date. Its callers draw again when the date changes, also after a night in the background. */
export function useToday(): DateKey {
  return useSyncExternalStore(subscribe, () => today);
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  if (!stop) stop = watch();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

function watch(): () => void {
  refresh();
  const interval = setInterval(refresh, CHECK_MS); // a timer to midnight alone would miss a changed clock or time zone
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active') refresh();
  });
  return () => {
    clearTimeout(midnight);
    clearInterval(interval);
    appState.remove();
  };
}

function refresh(): void {
  const now = new Date();
  clearTimeout(midnight);
  midnight = setTimeout(refresh, Math.max(1, nextMidnight(now).getTime() - now.getTime()));
  const current = dateKey(now);
  if (current === today) return;
  today = current;
  for (const listener of listeners) listener();
}

function nextMidnight(now: Date): Date {
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
}
