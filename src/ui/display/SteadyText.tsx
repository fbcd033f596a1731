import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { relativeWidth } from './relativeWidth';

interface SteadyTextProps extends TextProps {
  readonly children: string;
  /** What can take its place. */
  readonly others: readonly string[];
}

/** Keeps the room for the longest text that can stand here, so that nothing below moves. */
export function SteadyText({ others, style, ...props }: SteadyTextProps) {
  const { children, numberOfLines } = props;
  // The same one whichever is shown. Its letters are not counted: some are narrow, and marks of direction are unseen.
  const longest = [...others, children].reduce((a, b) => (relativeWidth(b) > relativeWidth(a) ? b : a));
  const isLongest = children === longest;
  return (
    <View>
      {isLongest ? null : (
        <Text aria-hidden numberOfLines={numberOfLines} style={[style, styles.room]}>
          {longest}
        </Text>
      )}
      <Text {...props} style={[style, !isLongest && styles.over]} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { opacity: 0 },
  over: { position: 'absolute', top: 0, start: 0, end: 0 },
});
