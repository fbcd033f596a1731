import type { ViewStyle } from 'react-native';
import { layout, space } from '../layout/tokens';

/** Every header that we draw ourselves: a way out at the start, the title, and what can be done at the end. */
export const headerBar = {
  minHeight: layout.rowHeight,
  paddingVertical: space.xs,
  flexDirection: 'row',
  alignItems: 'center',
  gap: space.xs,
} as const satisfies ViewStyle;
