/*
 * Draws the name from three texts in a row, which assistive technology meets as one labelled
 * image. The "u" has a view of its own, because the leaf is placed relative to that letter.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useThemeColors } from '../../ui/theme/appearance';

/** The product's name, with a leaf growing from its second letter. It reads left to right in every language. */
export function Wordmark({ size }: { readonly size: number }) {
  const { brand, leaf } = useThemeColors();
  const letters = [styles.letters, { color: brand, fontSize: size, lineHeight: size * 1.2 }];
  const side = size * 0.28;
  // Everything follows `size`: at 40 the leaf is 11.2 square and sits 8.8 from the top. Rounding
  // two opposite corners by the full side turns the square into a leaf.
  const leafShape = {
    top: size * 0.22,
    marginLeft: size * -0.05,
    width: side,
    height: side,
    borderTopLeftRadius: side,
    borderBottomRightRadius: side,
    backgroundColor: leaf,
  };
  return (
    <View accessible role="img" aria-label="Quonda" style={styles.row}>
      <Text aria-hidden allowFontScaling={false} style={letters}>
        Q
      </Text>
      <View aria-hidden>
        <Text allowFontScaling={false} style={letters}>
          u
        </Text>
        <View style={[styles.leaf, leafShape]} />
      </View>
      <Text aria-hidden allowFontScaling={false} style={letters}>
        onda
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { direction: 'ltr', flexDirection: 'row', alignSelf: 'center' },
  letters: { fontWeight: '900', letterSpacing: -3 },
  leaf: { position: 'absolute', left: '50%', transform: [{ rotate: '-10deg' }] },
});
