import { Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { Icon } from '../../../ui/icons/Icon';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { iconSize } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { nameAndCode } from './CurrencyRow';

interface FixedCurrencyProps {
  readonly currency: string;
  readonly onNewWallet: () => void;
}

/** Says why a wallet with a history keeps its currency, and what to do instead. */
export function FixedCurrency({ currency, onNewWallet }: FixedCurrencyProps) {
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const label = tr('Wallet currency');
  const value = nameAndCode(currency);
  return (
    <>
      <View style={shared.card}>
        <Row icon="cash-outline" last accessible aria-label={rowLabel(label, value)}>
          <RowText label={label} value={value} />
          <Icon name="lock-closed-outline" size={iconSize.row} color={colors.muted} />
        </Row>
      </View>
      <Text style={shared.explanation}>{tr('This wallet’s currency is fixed because it has financial history.')}</Text>
      <HelpInfo
        title={text('Why is the currency fixed?')}
        text={text(
          'A zero balance does not erase financial history. Create a separate wallet to use another currency.',
        )}
      />
      <View style={shared.card}>
        <SettingsRow
          icon="add-circle-outline"
          label={tr('Create a wallet in another currency')}
          last
          onPress={onNewWallet}
        />
      </View>
    </>
  );
}
