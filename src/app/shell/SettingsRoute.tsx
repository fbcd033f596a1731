import { Pressable, Text, View } from 'react-native';
import type { Wallet } from '../../ledger/types';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { useSharedStyles } from '../../ui/controls/useSharedStyles';
import { Icon } from '../../ui/icons/Icon';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { useThemeColors } from '../../ui/theme/appearance';
import { PlainTab } from './PlainTab';

interface SettingsRouteProps {
  readonly state: Wallet;
  readonly onLock: () => void;
}

/** The settings tab, in a stack of its own for the pages that it opens. */
export function SettingsRoute(props: SettingsRouteProps) {
  return (
    <SettingsStack>
      <SettingsHome {...props} />
    </SettingsStack>
  );
}

function SettingsHome({ state, onLock }: SettingsRouteProps) {
  const colors = useThemeColors();
  const styles = useSharedStyles();
  const { textAlign } = inputDirectionStyle();
  const { walletName, baseCurrency } = state.settings;
  return (
    <PlainTab title={tr('Settings')}>
      <View style={[styles.card, styles.detail]}>
        <Icon name="wallet-outline" size={19} color={colors.brand} />
        <View style={styles.settingCopy}>
          <Text style={[styles.settingTitle, { textAlign }]}>{walletName}</Text>
          <Text style={[styles.muted, { textAlign }]}>{baseCurrency}</Text>
        </View>
      </View>
      <Pressable role="button" aria-label={tr('Lock now')} onPress={onLock} style={styles.lock}>
        <Icon name="lock-closed-outline" size={19} color={colors.brand} />
        <Text style={styles.lockText}>{tr('Lock now')}</Text>
      </Pressable>
    </PlainTab>
  );
}
