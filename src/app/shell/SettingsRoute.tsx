import { Pressable, Text, View } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { useSharedStyles } from '../../ui/controls/useSharedStyles';
import { Icon } from '../../ui/icons/Icon';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { useThemeColors } from '../../ui/theme/appearance';
import { lock } from '../locking';
import { PlainTab } from './PlainTab';
import { useOpenVault } from './useOpenVault';

/** The settings tab, in a stack of its own for the pages that it opens. */
export function SettingsRoute() {
  return (
    <SettingsStack>
      <SettingsHome />
    </SettingsStack>
  );
}

function SettingsHome() {
  const { root, wallet } = useOpenVault();
  const colors = useThemeColors();
  const styles = useSharedStyles();
  const { textAlign } = inputDirectionStyle();
  const { walletName, baseCurrency } = wallet.settings;
  return (
    <PlainTab title={tr('Settings')}>
      <View style={[styles.card, styles.detail]}>
        <Icon name="wallet-outline" size={19} color={colors.brand} />
        <View style={styles.settingCopy}>
          <Text style={[styles.settingTitle, { textAlign }]}>{walletName}</Text>
          <Text style={[styles.muted, { textAlign }]}>{baseCurrency}</Text>
        </View>
      </View>
      <Pressable role="button" aria-label={tr('Lock now')} onPress={() => lock(root)} style={styles.lock}>
        <Icon name="lock-closed-outline" size={19} color={colors.brand} />
        <Text style={styles.lockText}>{tr('Lock now')}</Text>
      </Pressable>
    </PlainTab>
  );
}
