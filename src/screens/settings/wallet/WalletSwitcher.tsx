import { useState } from 'react';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { SettingsPicker } from '../../../ui/inputs/SettingsPicker';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';

interface WalletSwitcherProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly wallets: readonly Wallet[];
  readonly onSwitchWallet: (walletId: string) => Promise<void>;
  readonly onClose: () => void;
}

/** More wallets than these are searched rather than read. */
const FEW = 6;

export function WalletSwitcher({ state, wallets, onSwitchWallet, onClose }: WalletSwitcherProps) {
  const [busy, setBusy] = useState(false);
  const close = () => {
    if (!busy) onClose();
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <SettingsPicker
        title={text('Switch wallet')}
        description={text('Choose a wallet, then confirm the switch. Your records stay in their own wallets.')}
        options={wallets.map(({ settings }) => ({
          value: settings.walletId,
          label: `${settings.walletName} (${settings.baseCurrency})`,
        }))}
        selected={state.settings.walletId}
        searchable={wallets.length > FEW}
        confirmLabel={({ label }) => tr('Switch to {wallet}', undefined, { wallet: { kind: 'user', value: label } })}
        onSelect={onSwitchWallet}
        onBusyChange={setBusy}
        onClose={onClose}
      />
    </AccessibleModal>
  );
}
