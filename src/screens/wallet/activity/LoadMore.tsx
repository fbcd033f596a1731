import { Pressable, StyleSheet, Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { layout, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

/** For whoever does not scroll. */
export function LoadMore({ onPress }: { readonly onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Text style={styles.label}>{tr('Load more entries')}</Text>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    button: { minHeight: layout.controlHeight, marginTop: space.md, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.6 },
    label: { color: colors.brand, ...type.strong },
  }),
);
