import { CategoryManagementModal } from '../../../screens/settings/wallet/CategoryManagementModal';
import { changeCategory } from '../../commands/categories';
import { useOpenVault } from '../useOpenVault';

export function CategoriesSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet } = useOpenVault();
  return (
    <CategoryManagementModal wallet={wallet} onChange={(action) => changeCategory(root, action)} onClose={onClose} />
  );
}
