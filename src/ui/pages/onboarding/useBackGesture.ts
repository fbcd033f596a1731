import { useState } from 'react';
import { type GestureResponderHandlers, PanResponder, useWindowDimensions } from 'react-native';
import type { Direction } from '../../../localization/languages';
import { useLatest } from '../../layout/useLatest';

const EDGE = 40;
const START_DISTANCE = 12;
const BACK_DISTANCE = 72;
const SIDEWAYS_LIMIT = 48;

/** A drag from the leading edge towards the other side goes back. */
export function useBackGesture(direction: Direction, goBack: () => void): GestureResponderHandlers {
  const { width } = useWindowDimensions();
  const latest = useLatest({ rtl: direction === 'rtl', width, goBack });
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { x0, dx, dy }) => {
        const { rtl, width: pageWidth } = latest.current;
        const fromEdge = rtl ? pageWidth - x0 : x0;
        const forward = rtl ? -dx : dx;
        return fromEdge <= EDGE && forward > START_DISTANCE && forward > 2 * Math.abs(dy);
      },
      onPanResponderRelease: (_event, { dx, dy }) => {
        const { rtl, goBack: back } = latest.current;
        if ((rtl ? -dx : dx) > BACK_DISTANCE && Math.abs(dy) < SIDEWAYS_LIMIT) back();
      },
    }),
  );
  return responder.panHandlers;
}
