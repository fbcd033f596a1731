import { useContext } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { fitsColumns } from './columns';
import { ContentWidthContext } from './screenArea';

const COLUMN_MINIMUM = 900;
const PANES_MINIMUM = 760;

export type ContentLayout = {
  readonly width: number;
  /** The width less the safe area at both sides. */
  readonly usableWidth: number;
  readonly columns: boolean;
  /** A tab shows two panes side by side. */
  readonly panes: boolean;
};

export function useContentLayout(): ContentLayout {
  const contentWidth = useContext(ContentWidthContext);
  const frame = useSafeAreaFrame();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // In a browser the safe-area frame keeps the size that the page had when it opened.
  const areaWidth = Platform.OS === 'web' ? window.width : frame.width;
  const width = contentWidth ?? areaWidth;
  const usableWidth = Math.max(0, width - insets.left - insets.right);
  const fits = (minimum: number) => fitsColumns(usableWidth, window.fontScale, minimum);
  return { width, usableWidth, columns: fits(COLUMN_MINIMUM), panes: fits(PANES_MINIMUM) };
}
