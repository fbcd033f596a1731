import { View } from 'react-native';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { Row, RowText } from '../../ui/controls/Row';
import { useSharedStyles } from '../../ui/controls/useSharedStyles';
import { space } from '../../ui/layout/tokens';
import { SettingsStack } from '../../ui/pages/SettingsStack';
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
  const styles = useSharedStyles();
  const { walletName, baseCurrency } = wallet.settings;
  return (
    <PlainTab title={tr('Settings')}>
      <View style={[styles.card, { marginBottom: space.section }]}>
        <Row icon="wallet-outline" last>
          <RowText label={walletName} value={baseCurrency} />
        </Row>
      </View>
      <Button kind="outlined" icon="lock-closed-outline" label={text('Lock now')} onPress={() => lock(root)} />
    </PlainTab>
  );
}
