/*
 * Measures its own width and picks one of two layouts for the same props: a bordered row, or
 * SegmentedChoices where the options would be too narrow or the text is too large. The measured
 * View wraps both layouts, so the width stays known after a switch. In the row, SegmentOption
 * handles presses and keys, and the row supplies shape and colours by position.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { layout, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { SegmentedChoices } from './SegmentedChoices';
import { SegmentOption } from './SegmentOption';
import { tooNarrow } from './segmentFit';
import type { SegmentedProps } from './segments';

/** A single choice among two or three short options. */
export function Segmented<Value extends string>({
  style,
  ...props
}: SegmentedProps<Value> & { readonly style?: StyleProp<ViewStyle> }) {
  const { fontScale } = useWindowDimensions();
  // Stays 0 until the first layout, so a narrow control can start as a row and then switch: three
  // options in 250 points get about 83 each, below the 88 that tooNarrow asks for.
  const [width, setWidth] = useState(0);
  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)} style={style}>
      {tooNarrow(width, props.options.length, fontScale) ? <SegmentedChoices {...props} /> : <SegmentRow {...props} />}
    </View>
  );
}

function SegmentRow<Value extends string>(props: SegmentedProps<Value>) {
  const { label, options, value, disabled = false } = props;
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={label} style={[styles.row, disabled && styles.disabled]}>
      {options.map((option, index) => {
        const chosen = option.value === value;
        return (
          <SegmentOption
            key={option.value}
            {...props}
            index={index}
            style={[
              styles.segment,
              index === 0 ? styles.first : styles.divided,
              index === options.length - 1 && styles.last,
              chosen && styles.chosen,
            ]}
          >
            <Text numberOfLines={2} style={[styles.label, chosen && styles.chosenLabel]}>
              {option.label}
            </Text>
          </SegmentOption>
        );
      })}
    </View>
  );
}

/**
 * The radius inside the row's border, 1 less than outside: a control 44 high would have 22 outside
 * and 21 here. The row does not clip its children, so the first and last segments round their own
 * outer corners, or a chosen fill would cover the row's curve.
 */
const CORNER = layout.controlHeight / 2 - 1;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      borderRadius: CORNER + 1,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    disabled: { opacity: 0.5 },
    segment: {
      flex: 1,
      minHeight: layout.controlHeight - 2,
      paddingHorizontal: space.sm,
      alignItems: 'center',
      justifyContent: 'center',
    },
    first: { borderTopStartRadius: CORNER, borderBottomStartRadius: CORNER },
    last: { borderTopEndRadius: CORNER, borderBottomEndRadius: CORNER },
    divided: { borderStartWidth: 1, borderStartColor: colors.border },
    chosen: { backgroundColor: colors.actionFill },
    label: { maxWidth: '100%', color: colors.ink, ...type.strong, textAlign: 'center' },
    chosenLabel: { color: colors.white },
  }),
);
