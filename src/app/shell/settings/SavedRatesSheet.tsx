import { clearReferenceCache } from '../../../cloud/rates/referenceRates';
import { RateSettingsModal } from '../../../screens/settings/rates/RateSettingsModal';
import { changeSavedRates } from '../../commands/savedRates';
import { switchWallet } from '../../commands/wallets';
import { useOpenVault } from '../useOpenVault';
import { useRateReviews } from './reminderSwitches';

export function SavedRatesSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet, wallets } = useOpenVault();
  const reminders = useRateReviews();
  const close = () => {
    reminders.onDismiss();
    onClose();
  };
  return (
    <RateSettingsModal
      wallet={wallet}
      wallets={wallets}
      reminders={reminders}
      onSwitchWallet={(walletId) => switchWallet(root, walletId)}
      onAction={(action) => changeSavedRates(root, action)}
      onClearEstimates={clearReferenceCache}
      onClose={close}
    />
  );
}
