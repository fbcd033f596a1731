/*
 * Draws a formatted text and, when it changes, slides the old one out while the new one slides in.
 * useRoll compares the props with those last shown and keeps a roll record for the length of the
 * change. While that record exists two texts are drawn, both driven by one progress value from 0
 * to 1; afterwards a single plain text remains.
 */
import { useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, Text, type TextProps, View } from 'react-native';
import { isReducedMotion, useReducedMotion } from './reducedMotion';

/** Phones animate apart from the app's own thread; a browser has nothing of the kind. */
const useNativeDriver = Platform.OS !== 'web';

const ROLL_MS = 260;
const ROLL_DISTANCE = 14;

interface AnimatedNumberTextProps extends Omit<TextProps, 'children'> {
  /** The text to show, already formatted. */
  readonly value: string;
  /** The number behind it: tells whether the text rolls up or down. */
  readonly numericValue: number;
  /** Rolls the first value in as well. */
  readonly rollIn?: boolean;
  /** Replaces the text without a roll. */
  readonly still?: boolean;
}

interface Roll {
  readonly outgoing: string;
  /** 1 when the number grew, and the texts move up; -1 when it shrank. */
  readonly direction: 1 | -1;
}

/** A formatted number that rolls when it changes. */
export function AnimatedNumberText({ value, numericValue, rollIn, still, style, ...text }: AnimatedNumberTextProps) {
  const { roll, progress } = useRoll(value, numericValue, { rollIn, still });
  const textStyle = [style, styles.digits];
  if (!roll) {
    return (
      <View style={styles.clip}>
        <Text {...text} style={textStyle}>
          {value}
        </Text>
      </View>
    );
  }
  // From 9 to 10 the travel is 14: the new text starts 14 below its place and rises to 0, while
  // the old one moves from 0 to -14.
  const travel = roll.direction * ROLL_DISTANCE;
  return (
    <View style={styles.clip}>
      <Animated.Text
        {...text}
        style={[
          textStyle,
          {
            opacity: progress.interpolate({ inputRange: [0, 0.35, 1], outputRange: [0, 0.72, 1] }),
            transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [travel, 0] }) }],
          },
        ]}
      >
        {value}
      </Animated.Text>
      <Animated.Text
        {...text}
        aria-hidden
        style={[
          textStyle,
          styles.outgoing,
          {
            opacity: progress.interpolate({ inputRange: [0, 0.68, 1], outputRange: [1, 0.28, 0] }),
            transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [0, -travel] }) }],
          },
        ]}
      >
        {roll.outgoing}
      </Animated.Text>
    </View>
  );
}

function useRoll(value: string, numericValue: number, options: { rollIn?: boolean; still?: boolean }) {
  const still = useReducedMotion() || options.still === true;
  const [progress] = useState(() => new Animated.Value(1));
  const [shown, setShown] = useState({ value, numericValue });
  const [roll, setRoll] = useState<Roll | undefined>(() =>
    options.rollIn && !isReducedMotion() ? { outgoing: '', direction: 1 } : undefined,
  );

  // Setting state while rendering makes React render again before anything is painted. Storing the
  // new pair makes the comparison equal, which ends the repetition.
  if (value !== shown.value || numericValue !== shown.numericValue) {
    setShown({ value, numericValue });
    // Equal numbers with a different text count as growth. A change in the middle of a roll takes
    // the text that was rolling in as the new outgoing one.
    setRoll(still ? undefined : { outgoing: shown.value, direction: numericValue >= shown.numericValue ? 1 : -1 });
  } else if (still && roll) {
    setRoll(undefined);
  }

  // Runs before the paint, or the new text would appear in its final place for a moment before the
  // roll.
  useLayoutEffect(() => {
    if (!roll) return;
    progress.setValue(0);
    const rolling = Animated.timing(progress, {
      toValue: 1,
      duration: ROLL_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    });
    rolling.start(({ finished }) => {
      // Clears only the roll that this animation belongs to, so a newer one is kept.
      if (finished) setRoll((current) => (current === roll ? undefined : current));
    });
    return () => rolling.stop();
  }, [roll, progress]);

  return { roll, progress };
}

/**
 * The outgoing text is laid over the new one, so only the new one sets the size of the clip.
 */
const styles = StyleSheet.create({
  clip: { maxWidth: '100%', overflow: 'hidden' },
  digits: { fontVariant: ['tabular-nums'] },
  outgoing: { ...StyleSheet.absoluteFill },
});
