import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layout, space } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useLowWindow } from '../layout/useLowWindow';
import { createThemedStyles } from '../theme/createThemedStyles';

interface PageFootProps {
  /** What scrolls above the foot. */
  readonly children: (foot: ReactNode) => ReactNode;
  /** One or two buttons, which share the width. */
  readonly buttons: ReactNode;
}

/**
 * Keeps the buttons of a sheet at its foot. With large letters, or in a low window, there is no room for that: `foot`
 * closes the content.
 */
export function PageFoot({ children, buttons }: PageFootProps) {
  const styles = useStyles();
  const large = useLargeText();
  const low = useLowWindow();
  const cramped = large || low;
  const row = <View style={[styles.row, !cramped && styles.fixed]}>{buttons}</View>;
  return (
    <>
      {children(cramped ? row : null)}
      {cramped ? null : row}
    </>
  );
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: space.md },
    fixed: {
      width: '100%',
      maxWidth: layout.formWidth,
      alignSelf: 'center',
      ...sidePadding,
      paddingVertical: space.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
  }),
);
