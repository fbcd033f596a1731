import { useState } from 'react';
import { Platform } from 'react-native';

interface ReadTick {
  /** The tick that the page tells about, under a finger or chosen with the keyboard. */
  readonly shown: number | undefined;
  /** The tick that a screen reader stands at, where it has stepped. */
  readonly read: number | undefined;
  readonly onScrub: (tick: number | undefined) => void;
  readonly onRead: (tick: number | undefined) => void;
}

/**
 * The places of a finger and of the keys on a chart. `ticks` names what the chart shows: places on other ticks are
 * forgotten.
 */
export function useReadTick(ticks: string): ReadTick {
  const [touched, onScrub] = usePlace(ticks);
  const [read, onRead] = usePlace(ticks);
  // A phone's screen reader never says that it has moved on, so it must not leave the page changed.
  return { shown: touched ?? (Platform.OS === 'web' ? read : undefined), read, onScrub, onRead };
}

function usePlace(ticks: string) {
  const [place, setPlace] = useState<{ readonly ticks: string; readonly tick: number }>();
  const change = (tick: number | undefined) => setPlace(tick === undefined ? undefined : { ticks, tick });
  return [place?.ticks === ticks ? place.tick : undefined, change] as const;
}
