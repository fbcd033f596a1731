import { type ColorValue, StyleSheet, View } from 'react-native';
import { space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { fade } from '../theme/fade';

/** Hangs on the foot of a header: what scrolls away below fades out before it reaches it. */
export function HeaderFade({ color }: { readonly color?: ColorValue | undefined }) {
  const styles = useStyles();
  const own = typeof color === 'string' && { backgroundImage: fade('top', color) };
  return <View aria-hidden style={[styles.fade, own]} />;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    fade: {
      position: 'absolute',
      top: '100%',
      start: 0,
      end: 0,
      height: space.sm,
      backgroundImage: fade('top', colors.background),
      pointerEvents: 'none',
    },
  }),
);
