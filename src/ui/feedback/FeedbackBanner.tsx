import { Pressable, StyleSheet, Text, View } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { pressedDim } from '../interaction/pressedDim';
import { layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface FeedbackBannerProps {
  /** English source text, as is the action. */
  readonly message: string;
  /** Read aloud at once. */
  readonly urgent?: boolean;
  readonly action?: string | undefined;
  readonly busy?: boolean;
  readonly onAction?: (() => void) | undefined;
  readonly onDismiss?: (() => void) | undefined;
}

/** Tells that something happened or needs doing. It stays until its owner removes it. */
export function FeedbackBanner({
  message,
  urgent = false,
  action,
  busy = false,
  onAction,
  onDismiss,
}: FeedbackBannerProps) {
  const styles = useStyles();
  const { muted } = useThemeColors();
  return (
    <View aria-live={urgent ? 'assertive' : 'polite'} style={styles.banner}>
      <View style={styles.words}>
        <Text {...(urgent && { role: 'alert' })} style={[styles.message, inputDirectionStyle()]}>
          {tr(message)}
        </Text>
        {action && onAction ? (
          <Pressable
            role="button"
            aria-busy={busy}
            disabled={busy}
            onPress={onAction}
            style={({ pressed }) => [styles.button, pressedDim({ pressed }, busy)]}
          >
            <Text style={styles.action}>{busy ? tr('Working…') : tr(action)}</Text>
          </Pressable>
        ) : null}
      </View>
      {onDismiss ? (
        <IconButton
          name="close"
          color={muted}
          accessibilityLabel={tr('Dismiss notice')}
          disabled={busy}
          onPress={onDismiss}
        />
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    banner: {
      ...outline,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
      paddingStart: layout.cardInset,
      paddingEnd: space.xs,
      paddingVertical: space.xs,
      flexDirection: 'row',
    },
    words: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
    message: { color: colors.ink, ...type.text, paddingVertical: space.sm },
    button: { minHeight: layout.controlHeight, marginTop: -space.sm, justifyContent: 'center' },
    action: { color: colors.brand, ...type.label },
  }),
);
