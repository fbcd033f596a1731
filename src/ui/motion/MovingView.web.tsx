import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Motion, MovingViewProps } from './motions';
import { isReducedMotion } from './reducedMotion';

const EASE_OUT_CUBIC = 'cubic-bezier(0.215, 0.61, 0.355, 1)';

/** Fades in and rises to its place, and leaves the same way. */
export function MovingView({ motion, ...view }: MovingViewProps) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const node = ref.current as unknown as HTMLElement;
    if (!isReducedMotion()) node.animate([away(motion), {}], { duration: motion.enterMs, easing: EASE_OUT_CUBIC });
    return () => leave(node, motion);
  }, [motion]);
  return <View ref={ref} {...view} />;
}

/** React removes the element at once, so a lifeless copy fades out in its place. */
function leave(node: HTMLElement, motion: Motion): void {
  if (isReducedMotion() || motion.leaveMs === 0) return;
  const { parentElement, offsetTop, offsetLeft, offsetWidth, offsetHeight } = node;
  queueMicrotask(() => {
    // Where the whole page goes, nothing needs to leave by itself.
    if (node.isConnected || !parentElement?.isConnected) return;
    const copy = node.cloneNode(true) as HTMLElement;
    copy.inert = true;
    copy.ariaHidden = 'true';
    Object.assign(copy.style, {
      position: 'absolute',
      inset: `${offsetTop}px auto auto ${offsetLeft}px`,
      width: `${offsetWidth}px`,
      height: `${offsetHeight}px`,
      margin: '0',
    });
    parentElement.append(copy);
    copy.animate([{}, away(motion)], { duration: motion.leaveMs, fill: 'forwards' }).onfinish = () => copy.remove();
  });
}

function away({ rise }: Motion): Keyframe {
  return { opacity: 0, transform: `translateY(${rise}px)` };
}
