import { WalletSwitcher } from '../../../screens/settings/wallet/WalletSwitcher';
import { switchWallet } from '../../commands/wallets';
import { useOpenVault } from '../useOpenVault';

export function SwitchWalletSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet, wallets } = useOpenVault();
  return (
    <WalletSwitcher
      state={wallet}
      wallets={wallets}
      onSwitchWallet={(walletId) => switchWallet(root, walletId)}
      onClose={onClose}
    />
  );
}
