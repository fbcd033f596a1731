import { DeleteWalletModal } from '../../../screens/settings/deletion/DeleteWalletModal';
import { deleteWallet } from '../../commands/deleteWallet';
import { useOpenVault } from '../useOpenVault';

/** What the settings tab shows under "Delete all wallets on this device". */
export function DeletionSection({ onClose }: { readonly onClose: () => void }) {
  const { root } = useOpenVault();
  return <DeleteWalletModal onDeleteWallet={(passphrase) => deleteWallet(root, passphrase)} onClose={onClose} />;
}
