import { useEffect } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { pressedDim } from '../interaction/pressedDim';
import { radius, space, type } from '../layout/tokens';
import { Appear } from '../motion/Appear';
import { TopLayer } from '../pages/TopLayer';
import { createThemedStyles } from '../theme/createThemedStyles';

interface ToastProps {
  readonly message: string;
  /** A second line, such as why the action failed. */
  readonly detail?: string | undefined;
  readonly action?: string | undefined;
  readonly busy?: boolean;
  readonly onAction?: (() => void) | undefined;
  /** Hears true while the user is at the action, so that the owner keeps the toast for that long. */
  readonly onHold?: ((held: boolean) => void) | undefined;
  /** Where the toast's layer stands. */
  readonly style?: StyleProp<ViewStyle>;
}

/** A short notice with one action. Its owner removes it. */
export function Toast(props: ToastProps) {
  return (
    <TopLayer>
      <ToastLayer {...props} />
    </TopLayer>
  );
}

function ToastLayer({ message, detail, action, busy = false, onAction, onHold, style }: ToastProps) {
  const styles = useStyles();
  useEffect(() => () => onHold?.(false), [onHold]);
  const hold = () => onHold?.(true);
  const release = () => onHold?.(false);
  return (
    <Appear style={[styles.layer, style]}>
      {/* What the button says while it works would be read when the work is done. */}
      <View aria-live={busy ? 'off' : 'polite'} style={styles.toast}>
        <View style={styles.texts}>
          <Text style={styles.message}>{message}</Text>
          {detail ? (
            <Text role="alert" style={styles.detail}>
              {detail}
            </Text>
          ) : null}
        </View>
        {action && onAction ? (
          <Pressable
            role="button"
            aria-busy={busy}
            disabled={busy}
            hitSlop={6}
            onPress={onAction}
            onHoverIn={hold}
            onHoverOut={release}
            onFocus={hold}
            onBlur={release}
            style={(state) => [styles.button, pressedDim(state, busy)]}
          >
            <Text style={styles.action}>{action}</Text>
          </Pressable>
        ) : null}
      </View>
    </Appear>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    layer: { position: 'absolute', alignItems: 'center', pointerEvents: 'box-none' },
    toast: {
      minHeight: 44,
      maxWidth: 480,
      borderRadius: radius.round,
      paddingHorizontal: space.lg,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.lg,
      backgroundColor: colors.ink,
    },
    // Not white: in the dark the toast itself is light.
    texts: { flexShrink: 1, paddingVertical: space.sm },
    message: { color: colors.background, ...type.strong },
    detail: { color: colors.background, ...type.caption },
    button: { minHeight: 44, justifyContent: 'center' },
    action: { color: colors.brandSoft, ...type.label, textDecorationLine: 'underline' },
  }),
);
