import type { ViewStyle } from 'react-native';

export const COVERED_TOP = '--quonda-covered-top';
export const COVERED_FOOT = '--quonda-covered-foot';

/**
 * Tells the scrolling views inside how much of them something floats over, so that a browser scrolls what takes the
 * focus out from under it. Phones know no such properties and pass over them.
 */
export function coveredEdges({ top, foot }: { readonly top?: number; readonly foot?: number }): ViewStyle {
  const properties = {
    ...(top !== undefined && { [COVERED_TOP]: `${top}px` }),
    ...(foot !== undefined && { [COVERED_FOOT]: `${foot}px` }),
  };
  return properties as ViewStyle;
}
