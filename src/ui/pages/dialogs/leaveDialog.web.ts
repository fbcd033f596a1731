import { isReducedMotion } from '../../motion/reducedMotion';

/**
 * Lets a dialog that React is about to remove leave the way it came. Call it before the removal. What is left of the
 * dialog takes no part any more: nobody can reach it, and React no longer knows it.
 */
export function leaveDialog(dialog: HTMLDialogElement): void {
  if (isReducedMotion() || !('showPopover' in dialog)) return; // Safari 16 has no popovers
  const scrolled = [...dialog.querySelectorAll('div')]
    .filter(({ scrollTop, scrollLeft }) => scrollTop !== 0 || scrollLeft !== 0)
    .map((scroller) => ({ scroller, left: scroller.scrollLeft, top: scroller.scrollTop }));
  queueMicrotask(() => {
    // Where the whole page goes, as when the vault is locked, nothing of it may stay.
    if (dialog.parentNode) return;
    dialog.open = false;
    dialog.inert = true;
    dialog.ariaHidden = 'true';
    dialog.popover = 'manual'; // lies above everything, and takes no focus
    document.body.append(dialog);
    dialog.showPopover();
    for (const { scroller, left, top } of scrolled) scroller.scroll(left, top);
    const entrances = dialog.getAnimations({ subtree: true }).filter(isEntrance);
    for (const entrance of entrances) {
      entrance.effect?.updateTiming({ fill: 'both' });
      entrance.reverse();
    }
    void Promise.allSettled(entrances.map(({ finished }) => finished)).then(() => dialog.remove());
  });
}

/** A spinner has no end to begin at. */
function isEntrance({ effect }: Animation): boolean {
  return effect?.getTiming().iterations !== Number.POSITIVE_INFINITY;
}
