import { type ColorValue, StyleSheet, View } from 'react-native';
import { space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** Hangs on the foot of a header: what scrolls away below fades out before it reaches it. */
export function HeaderFade({ color }: { readonly color?: ColorValue | undefined }) {
  const styles = useStyles();
  const own = typeof color === 'string' && { backgroundImage: fade(color) };
  return <View aria-hidden style={[styles.fade, own]} />;
}

function fade(color: string): string {
  return `linear-gradient(to bottom, ${color}, ${color}00)`;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    fade: {
      position: 'absolute',
      top: '100%',
      start: 0,
      end: 0,
      height: space.sm,
      backgroundImage: fade(colors.background),
      pointerEvents: 'none',
    },
  }),
);
