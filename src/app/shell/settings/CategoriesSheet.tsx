import { CategoryManagementModal } from '../../../screens/settings/wallet/CategoryManagementModal';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { changeFilteredCategory } from './categoryChanges';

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
