import { View } from 'react-native';
import type { Wallet } from '../../ledger/types';
import { currencyChangeBlockers } from '../../ledger/wallet/currencyChange';
import { text, tr } from '../../localization/translate';
import { SettingsRow } from '../../ui/controls/SettingsRow';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { SettingsSectionPage } from './SettingsSectionPage';
import { nameAndCode } from './wallet/CurrencyRow';

/** What changes a wallet, each in a sheet of its own. */
export type WalletSheet = 'rename' | 'currency' | 'categories' | 'rates' | 'switch' | 'new';

interface WalletSettingsProps {
  readonly state: Wallet;
  readonly wallets: readonly Wallet[];
  readonly onOpen: (sheet: WalletSheet) => void;
  readonly onClose: () => void;
}

export function ManageWallets({ state, wallets, onOpen, onClose }: WalletSettingsProps) {
  const styles = useSharedStyles();
  const { walletName, baseCurrency } = state.settings;
  const fixed = currencyChangeBlockers(state, wallets).length > 0;
  const currency = nameAndCode(baseCurrency);
  return (
    <SettingsSectionPage title={text('Wallets')} onClose={onClose}>
      <View style={styles.card}>
        <SettingsRow
          icon="pencil-outline"
          label={tr('Rename wallet')}
          value={walletName}
          onPress={() => onOpen('rename')}
        />
        <SettingsRow
          icon="cash-outline"
          label={tr('Wallet currency')}
          value={fixed ? `${currency}\n${tr('Fixed after setup')}` : currency}
          onPress={() => onOpen('currency')}
        />
        <SettingsRow icon="pricetags-outline" label={tr('Manage categories')} onPress={() => onOpen('categories')} />
        <SettingsRow
          last
          icon="swap-horizontal-outline"
          label={tr('Saved exchange rates')}
          onPress={() => onOpen('rates')}
        />
      </View>
      <View style={styles.card}>
        {wallets.length > 1 ? (
          <SettingsRow
            icon="wallet-outline"
            label={tr('Active wallet')}
            value={`${walletName} (${baseCurrency})`}
            onPress={() => onOpen('switch')}
          />
        ) : null}
        <SettingsRow last icon="add-circle-outline" label={tr('Create wallet')} onPress={() => onOpen('new')} />
      </View>
    </SettingsSectionPage>
  );
}
