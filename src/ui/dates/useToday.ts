import { AppState } from 'react-native';
import { dateKey } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';
import { createStore } from '../../platform/store';
import { useStore } from '../display/useStore';

const CHECK_MS = 60_000;

const calendar = createStore({ today: dateKey(new Date()) }, watch);
let midnight: ReturnType<typeof setTimeout> | undefined;

/** Today's date. Its callers draw again when the date changes, also after a night in the background. */
export function useToday(): DateKey {
  return useStore(calendar).today;
}

/** The time, for what is said to be some days old. Its callers draw again when the date changes. */
export function useNow(): number {
  'use no memo'; // or the compiler would remember the first answer
  useToday();
  return Date.now();
}

/** Tells whenever another day begins. */
export const onNewDay = calendar.subscribe;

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
  calendar.set({ today: dateKey(now) });
}

function nextMidnight(now: Date): Date {
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
}
