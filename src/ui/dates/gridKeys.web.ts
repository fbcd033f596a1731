import type { KeyboardEvent } from 'react';
import { arrowStep, steppedIndex } from '../interaction/arrowKeys';

const WEEK = 7;

/** The arrow keys walk through the days of a month, which are one stop of the Tab key. Enter chooses. */
export const gridKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>): void {
    const step = arrowStep(event.key, WEEK);
    if (step === undefined) return;
    event.preventDefault();
    const days = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="button"]')];
    const focused = days.indexOf(document.activeElement as HTMLElement);
    const next = typeof step === 'number' ? focused + step : steppedIndex(focused, step, days.length);
    days[next]?.focus();
  },
};
