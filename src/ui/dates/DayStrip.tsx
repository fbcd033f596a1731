import { type ComponentRef, useEffect, useState } from 'react';
import {
  type LayoutChangeEvent,
  type LayoutRectangle,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import type { DateKey } from '../../ledger/types';
import { isRtl } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { layout, space } from '../layout/tokens';
import { isReducedMotion } from '../motion/reducedMotion';
import { EdgeFades } from '../pages/EdgeFades';
import type { DayMark } from './DayMarks';
import { StripDay } from './StripDay';

export interface DaysProps {
  readonly selectedDate: DateKey;
  readonly today: DateKey;
  readonly marks: ReadonlyMap<DateKey, readonly DayMark[]>;
  readonly disabled: boolean;
  readonly onChoose: (day: DateKey) => void;
  readonly revision: number;
}

export const noMarks: readonly DayMark[] = [];

/** The days in one row, with the selected one in the middle. They run to the edges of the page and fade out there. */
export function DayStrip({
  days,
  selectedDate,
  today,
  marks,
  ...cell
}: DaysProps & { readonly days: readonly DateKey[] }) {
  const { fontScale } = useWindowDimensions();
  const [{ attach, measure, measureContent, keepFrame, select }] = useState(() => new StripScroll());
  useEffect(() => select(selectedDate), [select, selectedDate]);
  return (
    <View role={Platform.OS === 'web' ? 'radiogroup' : 'group'} aria-label={tr('Choose date')} style={styles.toEdges}>
      <ScrollView
        key={days[0]} // other days are a new strip: a browser reports no frame for a card that only moved
        ref={attach}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={measure}
        onContentSizeChange={measureContent}
        contentContainerStyle={styles.days}
      >
        {days.map((day) => (
          <StripDay
            key={day}
            day={day}
            selected={day === selectedDate}
            today={day === today}
            marks={marks.get(day) ?? noMarks}
            fontScale={fontScale}
            onFrame={keepFrame}
            {...cell}
          />
        ))}
      </ScrollView>
      <EdgeFades />
    </View>
  );
}

/** Keeps the selected day in the middle: at once when the strip is laid out, gliding when the day changes later. */
class StripScroll {
  private scroller: ComponentRef<typeof ScrollView> | null = null;
  private readonly frames = new Map<DateKey, LayoutRectangle>();
  private width = 0;
  private contentWidth = 0;
  private centered = false;
  private selected: DateKey | undefined;

  readonly attach = (scroller: ComponentRef<typeof ScrollView> | null): void => {
    this.scroller = scroller;
  };

  readonly measure = (event: LayoutChangeEvent): void => {
    this.width = event.nativeEvent.layout.width;
    this.center(false);
  };

  readonly measureContent = (width: number): void => {
    this.contentWidth = width;
    this.center(false);
  };

  readonly keepFrame = (day: DateKey, frame: LayoutRectangle): void => {
    this.frames.set(day, frame);
    if (day === this.selected) this.center(false);
  };

  /** Returns how to call the scrolling off. */
  readonly select = (day: DateKey): (() => void) => {
    this.selected = day;
    const frame = requestAnimationFrame(() => {
      if (!this.centered && Platform.OS === 'web') this.measureInBrowser(day);
      this.center(this.centered && !isReducedMotion());
    });
    return () => cancelAnimationFrame(frame);
  };

  /** A browser tells of a layout only after it has painted it, and other days would flash by. */
  private measureInBrowser(day: DateKey): void {
    const strip = this.scroller?.getScrollableNode() as HTMLElement | undefined;
    const card = strip?.querySelector<HTMLElement>('[aria-checked="true"]');
    if (!strip || !card) return;
    this.width = strip.clientWidth;
    this.contentWidth = strip.scrollWidth;
    this.frames.set(day, { x: card.offsetLeft, y: card.offsetTop, width: card.offsetWidth, height: card.offsetHeight });
  }

  private center(animated: boolean): void {
    const frame = this.selected && this.frames.get(this.selected);
    if (!frame || this.width === 0) return;
    const x = Math.max(0, frame.x - (this.width - frame.width) / 2);
    this.scroller?.scrollTo({ x: countsFromEnd() ? x - (this.contentWidth - this.width) : x, animated });
    this.centered = true;
  }
}

/** A browser counts the offset of a mirrored strip from its other end, in negative steps. */
function countsFromEnd(): boolean {
  return Platform.OS === 'web' && isRtl();
}

const styles = StyleSheet.create({
  toEdges: { marginHorizontal: -layout.screenInset },
  days: { gap: space.sm, paddingVertical: space.xs, paddingHorizontal: layout.screenInset },
});
