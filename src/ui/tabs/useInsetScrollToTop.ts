import { useScrollToTop } from '@react-navigation/native';

type Scrollable = Parameters<typeof useScrollToTop>[0];

/** Scrolls a tab to its top when the tab that shows is pressed again. Gives the offset of that top. */
export function useInsetScrollToTop(scroller: Scrollable): 0 {
  useScrollToTop(scroller);
  return 0;
}
