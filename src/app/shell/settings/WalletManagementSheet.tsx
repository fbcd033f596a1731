import { settingsDestinations } from '../../../screens/settings/destinations';
import { WalletManagementModal } from '../../../screens/settings/wallet/WalletManagementModal';
import { saveBackupFile } from '../../commands/backups';
import { deleteOne, shareOne } from '../../commands/walletManagement';
import { useOpenVault } from '../useOpenVault';

interface WalletManagementSheetProps {
  readonly mode: 'share' | 'delete';
  readonly onClose: () => void;
  /** Opens another section by its route's name, and says where closing that one leads. */
  readonly onNavigate: (destination: string, returnTo?: string) => void;
}

export function WalletManagementSheet({ mode, onClose, onNavigate }: WalletManagementSheetProps) {
  const { root, wallet, wallets } = useOpenVault();
  return (
    <WalletManagementModal
      mode={mode}
      wallet={wallet}
      wallets={wallets}
      onDeleteOne={(preview, passphrase, confirmed) => deleteOne(root, preview, passphrase, confirmed)}
      onShareOne={(walletId, basis, passphrase, confirmed) => shareOne(root, walletId, basis, passphrase, confirmed)}
      onClose={onClose}
      onDeleteAll={() => {
        onClose();
        onNavigate(settingsDestinations.deletion, settingsDestinations.wallets);
      }}
      onSaveBackup={() => {
        onClose();
        onNavigate(settingsDestinations.backup);
        void saveBackupFile(root);
      }}
    />
  );
}
