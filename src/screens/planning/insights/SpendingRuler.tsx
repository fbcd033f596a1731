import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SpendingTick } from '../../../ledger/spending/timeline';
import type { Wallet } from '../../../ledger/types';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { lightImpact, selectionTick } from '../../../platform/haptics';
import { Scrubber } from '../../../ui/charts/Scrubber';
import type { useReadTick } from '../../../ui/charts/useReadTick';
import { space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { Bars, type RulerPlace } from './Bars';
import { startsPart } from './rulerBars';
import { isEmpty, type ShownSpending, tickDescription, tickText } from './spendingWords';

interface SpendingRulerProps {
  readonly state: Wallet;
  readonly shown: ShownSpending;
  readonly reading: ReturnType<typeof useReadTick>;
}

const HEIGHT = 74;
const EMPTY_HEIGHT = 38;

/** The spending of each day or month, which a finger and the arrow keys step through. */
export function SpendingRuler({ state, shown, reading }: SpendingRulerProps) {
  const styles = useStyles();
  const [width, setWidth] = useState(0);
  const { timeline } = shown;
  const { ticks, elapsed } = timeline;
  const position = reading.read ?? Math.max(0, elapsed);
  const place = rulerPlace(width, ticks.length);
  const height = isEmpty(timeline) ? EMPTY_HEIGHT : HEIGHT;

  const touch = (index: number | undefined) => {
    reading.onScrub(index);
    if (index === undefined) return;
    if (startsPart(timeline, ticks[index] as SpendingTick)) lightImpact();
    else selectionTick();
  };
  return (
    <View>
      <Scrubber
        label={timeline.unit === 'month' ? tr('Spending by month') : tr('Spending by day')}
        count={ticks.length}
        position={position}
        valueText={tickDescription(position, shown)}
        tickAt={({ x }) => Math.round(((isRtl() ? width - x : x) - place.bar / 2) / place.step)}
        onScrub={touch}
        onRead={reading.onRead}
      >
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={{ height }}>
          {width > 0 ? <Bars state={state} shown={shown} active={reading.shown} place={place} height={height} /> : null}
        </View>
      </Scrubber>
      <View style={styles.ends}>
        {[ticks[0], ticks.at(-1)].map((tick) =>
          tick ? (
            <Text key={tick.key} style={styles.end}>
              {tickText(tick, shown)}
            </Text>
          ) : null,
        )}
      </View>
    </View>
  );
}

const BAR = 3;

/** The first and the last bar stand at the edges. Bars that stand close are thinner, so that each can be seen. */
function rulerPlace(width: number, count: number): RulerPlace {
  const bar = Math.min(BAR, (0.75 * width) / count);
  return { width, bar, step: (width - bar) / Math.max(1, count - 1) };
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space.xs },
    end: { color: colors.muted, ...type.caption },
  }),
);
