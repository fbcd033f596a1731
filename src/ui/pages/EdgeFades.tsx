import { StyleSheet, View } from 'react-native';
import { layout } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { fade } from '../theme/fade';

/** Over a row that scrolls sideways and runs to the edges of its page: what lies there fades out. */
export function EdgeFades({ width = layout.screenInset }: { readonly width?: number }) {
  const styles = useStyles();
  return (
    <>
      <View aria-hidden style={[styles.fade, styles.left, { width }]} />
      <View aria-hidden style={[styles.fade, styles.right, { width }]} />
    </>
  );
}

const useStyles = createThemedStyles(({ background }) =>
  StyleSheet.create({
    fade: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
    left: { left: 0, backgroundImage: fade('left', background) },
    right: { right: 0, backgroundImage: fade('right', background) },
  }),
);
