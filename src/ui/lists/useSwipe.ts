import { useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  Platform,
} from 'react-native';
import { isRtl } from '../../localization/presentation';
import { selectionTick } from '../../platform/haptics';
import { useLatest } from '../layout/useLatest';
import { isReducedMotion } from '../motion/reducedMotion';
import { ACTION_WIDTH, isSwipe, swipeEnd } from './swipe';

interface SwipeProps {
  readonly disabled: boolean;
  readonly onRemove: () => void;
}

const SLIDE_MS = 180;
/** Phones animate apart from the app's own thread; a browser has nothing of the kind. */
const useNativeDriver = Platform.OS !== 'web';

/** Lets a finger pull a row towards the side where its text begins. */
export function useSwipe({ disabled, onRemove }: SwipeProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const [open, setOpen] = useState(false);
  const [width, measure] = useState(0);
  const armed = useRef(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const toStart = isRtl() ? 1 : -1;

  const settle = (next: boolean) => {
    armed.current = false;
    clearTimeout(closing.current);
    if (next) setOpen(true);
    // Not at once: a slow browser has yet to click where the finger was, and would press what is in the row.
    else closing.current = setTimeout(() => setOpen(false), SLIDE_MS);
    const toValue = next ? toStart * ACTION_WIDTH : 0;
    if (isReducedMotion()) offset.setValue(toValue);
    else Animated.spring(offset, { toValue, bounciness: 0, speed: 18, useNativeDriver }).start();
  };
  const remove = () => {
    armed.current = false;
    const toValue = toStart * (width || 400);
    const duration = isReducedMotion() ? 0 : SLIDE_MS;
    Animated.timing(offset, { toValue, duration, useNativeDriver }).start(() => {
      offset.setValue(0); // if it could not be removed, it is still there
      setOpen(false);
    });
    onRemove();
  };

  const pulled = (dx: number) => toStart * dx + (open ? ACTION_WIDTH : 0);
  const pull = ({ dx }: PanResponderGestureState) => {
    const distance = Math.max(0, pulled(dx));
    offset.setValue(toStart * distance);
    if (distance > width / 2 === armed.current) return;
    armed.current = !armed.current;
    selectionTick();
  };
  const letGo = ({ dx, dy, vx }: PanResponderGestureState) => {
    const end = swipeEnd({ distance: pulled(dx), velocity: toStart * vx, moved: [dx, dy], width });
    if (end === 'removed' && !disabled) remove();
    else settle(end === 'open');
  };

  const latest = useLatest({ disabled, open, settle, pull, letGo });
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => latest.current.open,
      onMoveShouldSetPanResponder: (event, { dx, dy }) =>
        !latest.current.disabled && !isMouse(event) && isSwipe(dx, dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (event, gesture) => {
        if (!isMouse(event)) latest.current.pull(gesture);
      },
      onPanResponderRelease: (event, gesture) => {
        if (isMouse(event)) latest.current.settle(false);
        else latest.current.letGo(gesture);
      },
      onPanResponderTerminate: () => latest.current.settle(latest.current.open),
    }),
  );
  return { open, offset, measure, remove, handlers: responder.panHandlers };
}

/** Dragging with a mouse selects text elsewhere: nobody expects it to delete. Only a browser tells what moved. */
function isMouse({ nativeEvent }: GestureResponderEvent): boolean {
  return (nativeEvent as { readonly type?: string }).type?.startsWith('mouse') ?? false;
}
