import type { Wallet } from '../../ledger/types';
import { currencyChangeBlockers } from '../../ledger/wallet/currencyChange';
import { text, tr } from '../../localization/translate';
import type { SettingsRowProps } from '../../ui/controls/SettingsRow';
import { SettingsRows } from '../../ui/controls/SettingsRows';
import { SettingsSectionPage } from '../../ui/pages/SettingsSectionPage';
import type { SheetOf } from './destinations';
import { nameAndCode } from './wallet/CurrencyRow';

type WalletSheet = SheetOf<'wallets'>;

interface ManageWalletsProps {
  readonly state: Wallet;
  readonly wallets: readonly Wallet[];
  readonly onOpen: (sheet: WalletSheet) => void;
  readonly onClose: () => void;
}

interface SheetRow extends Pick<SettingsRowProps, 'icon' | 'label' | 'value' | 'destructive'> {
  readonly of: 'this wallet' | 'all wallets' | 'deletion';
}

/** What changes a wallet, each in a sheet of its own. */
export function ManageWallets({ state, wallets, onOpen, onClose }: ManageWalletsProps) {
  const rows = Object.entries(sheetRows(state, wallets)) as [WalletSheet, SheetRow | undefined][];
  const rowsOf = (kind: SheetRow['of']) =>
    rows.flatMap(([sheet, row]) => {
      if (row?.of !== kind) return [];
      const { of: _, ...shown } = row;
      return [{ ...shown, onPress: () => onOpen(sheet) }];
    });
  return (
    <SettingsSectionPage title={text('Wallets')} onClose={onClose}>
      <SettingsRows rows={rowsOf('this wallet')} />
      <SettingsRows rows={rowsOf('all wallets')} />
      <SettingsRows rows={rowsOf('deletion')} />
    </SettingsSectionPage>
  );
}

function sheetRows(state: Wallet, wallets: readonly Wallet[]): Readonly<Record<WalletSheet, SheetRow | undefined>> {
  const { walletName, baseCurrency } = state.settings;
  const fixed = currencyChangeBlockers(state, wallets).length > 0;
  const currency = nameAndCode(baseCurrency);
  return {
    rename: { of: 'this wallet', icon: 'pencil-outline', label: tr('Rename wallet'), value: walletName },
    currency: {
      of: 'this wallet',
      icon: 'cash-outline',
      label: tr('Wallet currency'),
      value: fixed ? `${currency}\n${tr('Fixed after setup')}` : currency,
    },
    categories: { of: 'this wallet', icon: 'pricetags-outline', label: tr('Manage categories') },
    rates: { of: 'this wallet', icon: 'swap-horizontal-outline', label: tr('Saved exchange rates') },
    share: { of: 'this wallet', icon: 'share-outline', label: tr('Share this wallet') },
    switch:
      wallets.length > 1
        ? {
            of: 'all wallets',
            icon: 'wallet-outline',
            label: tr('Active wallet'),
            value: `${walletName} (${baseCurrency})`,
          }
        : undefined,
    new: { of: 'all wallets', icon: 'add-circle-outline', label: tr('Create wallet') },
    delete: {
      of: 'deletion',
      icon: 'trash-outline',
      label: tr('Delete this wallet'),
      value: walletName,
      destructive: true,
    },
  };
}
