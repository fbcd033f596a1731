import type { ViewProps } from 'react-native';
import { type ArrowStep, arrowStep } from './arrowKeys';
import { webKeyDown } from './webKeyDown';

/**
 * In a browser a group of choices or tabs is one stop of the Tab key, and its arrow keys choose. So does the space bar,
 * which by itself presses buttons only: the first of a group in which nothing is chosen yet. `onArrow` may answer with a
 * promise of the choice.
 */
export function optionKeys(
  tabStop: boolean | undefined,
  onArrow: ((step: ArrowStep) => unknown) | undefined,
): ViewProps {
  if (!onArrow) return {};
  return webKeyDown({
    tabIndex: tabStop ? 0 : -1,
    onKeyDownCapture: (event: KeyboardEvent & { currentTarget: HTMLElement }) => {
      if (event.key === ' ') {
        event.preventDefault(); // or the page scrolled
        if (!event.repeat) event.currentTarget.click();
        return;
      }
      const step = arrowStep(event.key);
      if (step === undefined) return;
      event.preventDefault();
      if (event.currentTarget.matches('[aria-disabled="true"]')) return; // which can still have the focus
      const group = event.currentTarget.closest('[role="radiogroup"], [role="tablist"]');
      const focusChosen = () =>
        group?.querySelector<HTMLElement>('[aria-checked="true"], [aria-selected="true"]')?.focus();
      // After the group has drawn its new choice.
      void Promise.resolve(onArrow(step)).then(() => requestAnimationFrame(focusChosen));
    },
  });
}
