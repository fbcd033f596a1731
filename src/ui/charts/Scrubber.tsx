import { type ReactNode, useEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { isRtl } from '../../localization/presentation';
import { arrowStep } from '../interaction/arrowKeys';
import { sliderRole } from '../interaction/sliderRole';
import { webKeyDown } from '../interaction/webKeyDown';
import { radius } from '../layout/tokens';
import { useLatest } from '../layout/useLatest';
import { useHeldPage } from './heldPage';
import { within } from './tick';

/** Where a finger is: on the chart, and on the screen from the start of a line on. */
export interface ChartTouch {
  readonly x: number;
  readonly y: number;
  readonly along: number;
}

interface ScrubberProps {
  /** What the chart shows, already translated, and how a finger reads it. */
  readonly label: string;
  readonly hint?: string | undefined;
  /** The ticks of the chart, and the one that keys and a screen reader stand at. */
  readonly count: number;
  readonly position: number;
  /** What there is to read at that tick. */
  readonly valueText: string;
  /** The tick that a finger means now, given where it came down. */
  readonly tickAt: (touch: ChartTouch, down: ChartTouch) => number;
  /** A finger has to rest so long before it reads, in ms; until then the page can scroll or turn. */
  readonly holdMs?: number;
  /** The tick under a finger, and nothing when the finger is gone. */
  readonly onScrub: (tick: number | undefined) => void;
  /** A key or a screen reader has stepped to a tick; nothing when the keyboard goes elsewhere. */
  readonly onRead: (tick: number | undefined) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** Lets a chart be read tick by tick: by a finger, by arrow keys and by a screen reader alike. */
export function Scrubber(props: ScrubberProps) {
  const { label, hint, count, position, valueText, holdMs = 0, onRead, style, children } = props;
  const { ref, hold } = useHeldPage();
  const touch = useTouch(props, hold);
  const step = (by: number) => onRead(within(position + by, 0, count - 1));
  return (
    <View
      ref={ref}
      {...touch}
      {...keys(step, () => onRead(undefined), count)}
      accessible
      {...sliderRole}
      aria-label={label}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={position + 1}
      aria-valuetext={valueText}
      accessibilityHint={hint}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[ONE_TARGET, IN_BROWSER, holdMs === 0 && SCROLLS_ON, style]}
    >
      {children}
    </View>
  );
}

/** A phone says where a finger is on the view that it touches, so nothing inside is one. */
const ONE_TARGET: ViewStyle = { pointerEvents: 'box-only' };
/** A style sheet gives `userSelect` the other name too that Safari has for it. */
const IN_BROWSER =
  Platform.OS === 'web' &&
  StyleSheet.create({ chart: { cursor: 'pointer', userSelect: 'none', borderRadius: radius.control } }).chart;
/** A browser keeps scrolling the page up and down, and leaves what runs along the chart to it. */
const SCROLLS_ON = Platform.OS === 'web' && ({ touchAction: 'pan-y' } as ViewStyle);

function keys(step: (by: number) => void, leave: () => void, count: number): ViewProps {
  return webKeyDown({
    tabIndex: 0,
    onBlur: leave,
    onKeyDownCapture: (event: KeyboardEvent) => {
      const by = arrowStep(event.key);
      if (by === undefined) return;
      event.preventDefault();
      // Up is more, as on every slider.
      const vertical = event.key === 'ArrowUp' || event.key === 'ArrowDown';
      if (typeof by === 'number') step(vertical ? -by : by);
      else step(by === 'first' ? -count : count);
    },
  });
}

/** What a finger reads, and when: the page moves under it until it has rested, or slides along the chart. */
function useTouch({ count, tickAt, holdMs = 0, onScrub }: ScrubberProps, holdPage: (held: boolean) => void): ViewProps {
  const latest = useLatest({ count, tickAt, onScrub });
  const down = useRef<ChartTouch>(undefined);
  const shown = useRef<number>(undefined);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  const read = (touch: ChartTouch, start: ChartTouch) => {
    if (holdMs > 0 || Math.abs(touch.along - start.along) > Math.abs(touch.y - start.y)) holdPage(true);
    const tick = within(latest.current.tickAt(touch, start), 0, latest.current.count - 1);
    if (tick === shown.current) return;
    shown.current = tick;
    latest.current.onScrub(tick);
  };
  const end = () => {
    clearTimeout(rest.current);
    if (shown.current === undefined) return;
    shown.current = undefined;
    holdPage(false);
    latest.current.onScrub(undefined);
  };
  const leave = useLatest(end);
  useEffect(() => () => leave.current(), [leave]);
  return {
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => shown.current === undefined,
    onResponderGrant: (event) => {
      const touch = touchOf(event);
      down.current = touch;
      clearTimeout(rest.current);
      if (holdMs > 0) rest.current = setTimeout(() => read(touch, touch), holdMs);
      else read(touch, touch);
    },
    onResponderMove: (event) => {
      if (down.current && shown.current !== undefined) read(touchOf(event), down.current);
    },
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}

function touchOf({ nativeEvent }: GestureResponderEvent): ChartTouch {
  const { locationX, locationY, pageX } = nativeEvent;
  return { x: locationX, y: locationY, along: isRtl() ? -pageX : pageX };
}
