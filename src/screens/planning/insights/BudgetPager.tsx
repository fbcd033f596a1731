import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView, View } from 'react-native';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { DateKey, Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { OUT_OF_REACH } from '../../../ui/interaction/outOfReach';
import { space } from '../../../ui/layout/tokens';
import { isReducedMotion } from '../../../ui/motion/reducedMotion';
import { BudgetHero } from './BudgetHero';

interface BudgetPagerProps {
  readonly state: Wallet;
  readonly rows: readonly BudgetProgress[];
  readonly today: DateKey;
  readonly width: number;
  readonly page: number;
  readonly onPage: (page: number) => void;
  /** Off while a finger reads a dial. */
  readonly scrollEnabled: boolean;
}

/** Longer than it takes to glide to a page. What is passed on the way there is not shown. */
const GLIDE_MS = 600;
/** Room for the ring around a dial that has the focus. */
const RING = space.xs;

/** One large dial after the other, turned by swiping. */
export function BudgetPager({ rows, width, page, onPage, scrollEnabled, ...hero }: BudgetPagerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const order = rows.map(({ budget }) => budget.id).join();
  const at = useRef({ page: 0, width, order: '', glidesUntil: 0 });
  const [farthest, setFarthest] = useState(page);
  if (page > farthest) setFarthest(page);

  const count = rows.length;
  useEffect(() => {
    const last = at.current;
    // Where pages have changed places, a browser follows the one that it has shown.
    const moved = last.order !== '' && last.order !== order;
    const stays = last.page === page && last.width === width && !moved;
    // Pages that have changed places or their width do not glide past.
    const animated = !stays && last.order === order && last.width === width && !isReducedMotion();
    at.current = { page, width, order, glidesUntil: animated ? performance.now() + GLIDE_MS : 0 };
    if (!stays) scroller.current?.scrollTo({ x: offsetOf(page, count, width), animated });
  }, [page, width, order, count]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(distanceFromStart(nativeEvent) / Math.max(1, width));
    const gliding = performance.now() < at.current.glidesUntil;
    if (next === at.current.page || gliding || next < 0 || next >= count) return;
    at.current.page = next;
    onPage(next);
  };
  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEnabled={scrollEnabled}
      scrollEventThrottle={32}
      onScroll={follow}
      style={{ width, marginTop: -RING }}
      contentContainerStyle={{ paddingTop: RING }}
    >
      {rows.map((row, index) => (
        // In a browser the keyboard would otherwise walk through every dial.
        <View key={row.budget.id} {...(Platform.OS === 'web' && index !== page && OUT_OF_REACH)} style={{ width }}>
          {index <= farthest + 1 ? <BudgetHero {...hero} row={row} width={width} /> : null}
        </View>
      ))}
    </ScrollView>
  );
}

// For an Arabic reader the first page stands at the right. A browser counts from there, in negative steps; a phone counts
// from the left all the same.

function offsetOf(page: number, count: number, width: number): number {
  if (!isRtl()) return page * width;
  return Platform.OS === 'web' ? -page * width : (count - 1 - page) * width;
}

function distanceFromStart({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): number {
  if (!isRtl()) return contentOffset.x;
  return Platform.OS === 'web' ? -contentOffset.x : contentSize.width - layoutMeasurement.width - contentOffset.x;
}
