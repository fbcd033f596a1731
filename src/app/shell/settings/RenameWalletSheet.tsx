import { WalletNameModal } from '../../../screens/settings/wallet/WalletNameModal';
import { updatePreferences } from '../../commands/preferences';
import { useOpenVault } from '../useOpenVault';

export function RenameWalletSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet } = useOpenVault();
  return (
    <WalletNameModal
      name={wallet.settings.walletName}
      onSave={(walletName) => updatePreferences(root, { walletName })}
      onClose={onClose}
    />
  );
}
