/*
 * Sets the options side by side or stacked in a muted track. Two measurements decide: the width of
 * the track, and the one-line width of each label, taken from an invisible copy inside its option.
 * Both are unknown in the first render, so only the text size counts there, and each layout event
 * can change the decision.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { layout, radius, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { SegmentOption } from './SegmentOption';
import { stacksOptions } from './segmentFit';
import type { SegmentedProps } from './segments';

/** A single choice whose labels may wrap, and whose options stack where there is little room. */
export function SegmentedChoices<Value extends string>(props: SegmentedProps<Value>) {
  const { label, options, value, disabled = false } = props;
  const styles = useStyles();
  const { fontScale } = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const [labelWidths, setLabelWidths] = useState<Readonly<Record<string, number>>>({});
  // A label not yet measured counts as 0, and the leading 0 keeps an empty list from giving
  // -Infinity.
  const widest = Math.max(0, ...options.map((option) => labelWidths[option.value] ?? 0));
  // Three options in 300 points have (300 - 6) / 3 - 16 = 82 points each for a label. One of 83
  // still fits, as one point is tolerated, and one of 84 stacks them all.
  const stacked = stacksOptions(width, options.length, fontScale, widest);
  return (
    <View
      role="radiogroup"
      aria-label={label}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[styles.track, !stacked && styles.row, disabled && styles.disabled]}
    >
      {options.map((option, index) => {
        const chosen = option.value === value;
        return (
          <SegmentOption
            key={option.value}
            {...props}
            index={index}
            style={[styles.option, !stacked && styles.share, chosen && styles.chosen]}
          >
            <Text style={[styles.label, chosen && styles.chosenLabel]}>{option.label}</Text>
            {/* The label's width on one line, whatever room it has now. */}
            <View aria-hidden style={styles.ruler}>
              <Text
                numberOfLines={1}
                onLayout={(event) => {
                  const measured = Math.ceil(event.nativeEvent.layout.width);
                  setLabelWidths((widths) => ({ ...widths, [option.value]: measured }));
                }}
                style={[styles.label, styles.chosenLabel]}
              >
                {option.label}
              </Text>
            </View>
          </SegmentOption>
        );
      })}
    </View>
  );
}

/**
 * The track's padding of 3 is also TRACK_PADDING in segmentFit, so the two must change together.
 * The ruler is wide and out of the flow, so its text neither wraps with the option nor takes up
 * room. It wears the bold chosen style for every option, so a new choice does not change the
 * measured widths.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    track: { padding: 3, borderRadius: radius.control, backgroundColor: colors.surfaceMuted },
    row: { flexDirection: 'row' },
    disabled: { opacity: 0.5 },
    option: {
      minHeight: layout.controlHeight,
      paddingHorizontal: space.sm,
      borderRadius: radius.control - 3,
      alignItems: 'center',
      justifyContent: 'center',
    },
    share: { flex: 1 },
    chosen: { backgroundColor: colors.actionFill },
    label: { color: colors.ink, ...type.text, textAlign: 'center' },
    chosenLabel: { color: colors.white, fontWeight: '700' },
    ruler: { position: 'absolute', width: 1000, alignItems: 'flex-start', opacity: 0, pointerEvents: 'none' },
  }),
);
