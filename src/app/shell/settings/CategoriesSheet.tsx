import { CategoryManagementModal } from '../../../screens/settings/wallet/CategoryManagementModal';
import { changeFilteredCategory } from '../categoryChanges';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';

export function CategoriesSheet({ onClose }: { readonly onClose: () => void }) {
  const { wallet } = useOpenVault();
  const shell = useShell();
  return (
    <CategoryManagementModal
      wallet={wallet}
      onChange={(action) => changeFilteredCategory(shell, action)}
      onClose={onClose}
    />
  );
}
