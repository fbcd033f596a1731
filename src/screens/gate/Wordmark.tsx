import { StyleSheet, Text, View } from 'react-native';
import { useThemeColors } from '../../ui/theme/appearance';

/** The product's name, with a leaf growing in its second letter. It reads left to right in every language. */
export function Wordmark({ size }: { readonly size: number }) {
  const { brand, background } = useThemeColors();
  const letters = [styles.letters, { color: brand, fontSize: size, lineHeight: size * 1.2 }];
  const leaf = size * 0.5;
  return (
    <View role="img" aria-label="Quonda" style={styles.row}>
      <Text aria-hidden allowFontScaling={false} style={letters}>
        Q
      </Text>
      <View
        style={[
          styles.disc,
          {
            width: size * 0.62,
            height: size * 0.66,
            borderRadius: size * 0.33,
            marginTop: size * 0.16,
            marginLeft: size * 0.03,
            backgroundColor: brand,
          },
        ]}
      >
        <View
          style={[
            styles.leaf,
            {
              top: -leaf * 0.2,
              width: leaf,
              height: leaf,
              borderTopRightRadius: leaf,
              borderBottomLeftRadius: leaf,
              backgroundColor: background,
            },
          ]}
        />
      </View>
      <Text aria-hidden allowFontScaling={false} style={letters}>
        onda
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { direction: 'ltr', flexDirection: 'row', alignItems: 'center', alignSelf: 'center' },
  letters: { fontWeight: '900', letterSpacing: -3 },
  disc: { alignItems: 'center' },
  leaf: { transform: [{ rotate: '45deg' }] },
});
