import { isRtl } from '../../localization/presentation';

/** Where an arrow key leads in a group of options: to its ends or that many options on. */
export type ArrowStep = 'first' | 'last' | number;

/** The option that a step leads to, around the ends of the list. */
export function steppedIndex(current: number, step: ArrowStep, count: number): number {
  if (step === 'first') return 0;
  if (step === 'last') return count - 1;
  return (((current + step) % count) + count) % count;
}

/** Right and left are as on the page, which an Arabic reader reads from the right. Up and down lead to other rows. */
export function arrowStep(key: string, columns = 1): ArrowStep | undefined {
  switch (key) {
    case 'ArrowDown':
      return columns;
    case 'ArrowUp':
      return -columns;
    case 'ArrowRight':
      return isRtl() ? -1 : 1;
    case 'ArrowLeft':
      return isRtl() ? 1 : -1;
    case 'Home':
      return 'first';
    case 'End':
      return 'last';
    default:
      return undefined;
  }
}
