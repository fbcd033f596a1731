import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../localization/translate';
import { type } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { Primary } from './GateButtons';
import { VaultEntryPage } from './VaultEntryPage';

/** What a device without a vault shows. */
export function WelcomePage({ onCreateWallet }: { readonly onCreateWallet: () => void }) {
  const styles = useStyles();
  return (
    <VaultEntryPage
      welcome
      actions={
        <>
          <Primary label={tr('Create a new wallet')} icon="wallet-outline" onPress={onCreateWallet} />
          <View>
            <Text style={styles.note}>{tr('No account required.')}</Text>
            <Text style={styles.note}>{tr('Protected on this device')}</Text>
          </View>
        </>
      }
    />
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({ note: { color: colors.muted, ...type.caption, textAlign: 'center' } }),
);
