import { BalanceDetailScreen } from '../../screens/wallet/balance/BalanceDetailScreen';
import { useStore } from '../../ui/display/useStore';
import { SidePage } from '../../ui/pages/SidePage';
import { reconcile, updateOpeningBalance } from '../commands/balance';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** The balance details, over the whole shell while they are open. */
export function BalanceSurface() {
  const { root, wallet } = useOpenVault();
  const { view } = useShell();
  const visible = useStore(view, ({ over }) => over === 'balance');
  const close = () => view.set({ over: undefined });
  return (
    <SidePage beside={false} visible={visible} onRequestClose={close}>
      <BalanceDetailScreen
        state={wallet}
        onClose={close}
        onUpdateOpeningBalance={(openingBalance) => updateOpeningBalance(root, openingBalance)}
        onReconcile={(amountText, date) => reconcile(root, amountText, date)}
      />
    </SidePage>
  );
}
