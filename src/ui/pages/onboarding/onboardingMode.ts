import { useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import type { FoldSplit } from '../../layout/foldSplit';
import { useMobileInsets, useScreenInset } from '../../layout/insets';
import { FoldContext } from '../../layout/screenArea';
import { useContentLayout } from '../../layout/useContentLayout';
import { chooseOnboardingMode, type OnboardingMode, windowSplit } from './chooseOnboardingMode';

/** `stack` asks for the stacked or half-and-half layout; `mirror` holds for pages that run right to left. */
export function useOnboardingMode(stack = false, mirror = false): OnboardingMode {
  const window = useWindowDimensions();
  const side = useScreenInset();
  const { top, bottom } = useMobileInsets();
  const fold = useContext(FoldContext);
  const { columns } = useContentLayout();
  const usable = { width: window.width - side.left - side.right, height: window.height - top - bottom };
  return chooseOnboardingMode({ window, usable, fold, columns }, stack, mirror);
}

export function useWideOnboarding(): boolean {
  const pages = useOnboardingPages();
  return useContentLayout().columns || pages !== undefined;
}

/** The two pages beside the device's fold, where it has one. */
export function useOnboardingPages(mirror = false): FoldSplit | undefined {
  return windowSplit(useContext(FoldContext), useWindowDimensions(), mirror);
}
