import { InsightsScreen } from '../../../screens/planning/insights/InsightsScreen';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { openComparison } from '../comparison';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { viewCategories } from './tabChanges';

export function InsightsTab() {
  const { wallet } = useOpenVault();
  const shell = useShell();
  return (
    <NativeTabRoot>
      <InsightsScreen
        state={wallet}
        onOpenCategory={(filter) => viewCategories(shell, filter)}
        onOpenComparison={(month) => openComparison(shell, month)}
      />
    </NativeTabRoot>
  );
}
