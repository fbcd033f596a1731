import { tr } from '../../../localization/translate';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { useOpenVault } from '../useOpenVault';
import { PlainTab } from './PlainTab';

export function InsightsTab() {
  const { wallet } = useOpenVault();
  return (
    <NativeTabRoot>
      <PlainTab title={tr('Insights')} subtitle={wallet.settings.walletName} />
    </NativeTabRoot>
  );
}
