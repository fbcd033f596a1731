import { WalletCurrencyModal } from '../../../screens/settings/wallet/WalletCurrencyModal';
import { changeWalletCurrency } from '../../commands/wallets';
import { useOpenVault } from '../useOpenVault';

interface WalletCurrencySheetProps {
  /** Makes a new wallet instead of changing this one. */
  readonly newWallet: boolean;
  readonly onClose: () => void;
}

export function WalletCurrencySheet({ newWallet, onClose }: WalletCurrencySheetProps) {
  const { root, wallet, wallets } = useOpenVault();
  return (
    <WalletCurrencyModal
      state={wallet}
      wallets={wallets}
      newWallet={newWallet}
      onClose={onClose}
      onConfirm={(preview) => changeWalletCurrency(root, preview)}
    />
  );
}
