/** Where an arrow key leads in a group of choices: to its ends or that many options on. */
export type ArrowStep = 'first' | 'last' | number;

/** The option that a step leads to, around the ends of the list. */
export function steppedIndex(current: number, step: ArrowStep, count: number): number {
  if (step === 'first') return 0;
  if (step === 'last') return count - 1;
  return (((current + step) % count) + count) % count;
}

const steps: Readonly<Record<string, ArrowStep>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
  Home: 'first',
  End: 'last',
};

/** A browser's radio group is one tab stop, and its arrow keys choose. */
export function radioKeys(tabStop: boolean | undefined, onArrow: ((step: ArrowStep) => void) | undefined): object {
  if (!onArrow) return {};
  return {
    tabIndex: tabStop ? 0 : -1,
    onKeyDownCapture: (event: KeyboardEvent & { currentTarget: HTMLElement }) => {
      const step = steps[event.key];
      if (step === undefined) return;
      event.preventDefault();
      onArrow(step);
      const group = event.currentTarget.closest('[role="radiogroup"]');
      // After the group has drawn its new choice.
      requestAnimationFrame(() => group?.querySelector<HTMLElement>('[aria-checked="true"]')?.focus());
    },
  };
}
