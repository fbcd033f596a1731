import { PeriodComparisonScreen } from '../../screens/planning/comparison/PeriodComparisonScreen';
import { useStore } from '../../ui/display/useStore';
import { SidePage } from '../../ui/pages/SidePage';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** The comparison of two periods, over the whole shell while it is open. */
export function ComparisonSurface() {
  const { wallet } = useOpenVault();
  const { view } = useShell();
  const { over, comparedMonth } = useStore(view);
  const close = () => view.set({ over: undefined });
  return (
    <SidePage beside={false} visible={over === 'comparison'} onRequestClose={close}>
      <PeriodComparisonScreen wallet={wallet} month={comparedMonth} onBack={close} />
    </SidePage>
  );
}
