import { StyleSheet, Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Primary } from '../../../ui/controls/Primary';
import { Icon } from '../../../ui/icons/Icon';
import { space } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

/** Where a wallet's entries will stand. */
export function EmptyActivity({ onOpenAdd }: { readonly onOpenAdd: () => void }) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View style={styles.empty}>
      <View style={styles.emblem}>
        <Icon name="receipt-outline" size={28} color={colors.brand} />
      </View>
      <Text role="heading" style={styles.title}>
        {tr('Your activity is empty')}
      </Text>
      <Text style={styles.text}>{tr('Start with your first income or expense.')}</Text>
      <View style={styles.button}>
        <Primary label={text('Add transaction')} onPress={onOpenAdd} />
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    empty: { alignItems: 'center', paddingVertical: space.section, gap: space.sm },
    emblem: {
      width: 64,
      height: 64,
      borderRadius: 32,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
    title: { color: colors.ink, fontSize: 18, fontWeight: '700', textAlign: 'center', marginTop: space.sm },
    text: { color: colors.muted, fontSize: 15, textAlign: 'center' },
    button: { width: '100%', maxWidth: 280 },
  }),
);
