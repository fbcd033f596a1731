import { Pressable, StyleSheet, Text, View } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { pressedDim } from '../interaction/pressedDim';
import { layout, radius, space, type } from '../layout/tokens';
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
  return (
    <View aria-live={urgent ? 'assertive' : 'polite'} style={styles.banner}>
      <Text {...(urgent && { role: 'alert' })} style={[styles.message, inputDirectionStyle()]}>
        {tr(message)}
      </Text>
      <View style={styles.buttons}>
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
        {onDismiss ? (
          <Pressable
            role="button"
            disabled={busy}
            onPress={onDismiss}
            style={({ pressed }) => [styles.button, pressedDim({ pressed }, busy)]}
          >
            <Text style={styles.dismiss}>{tr('Dismiss notice')}</Text>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    banner: {
      ...outline,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
      paddingHorizontal: layout.cardInset,
      paddingTop: space.md,
      paddingBottom: space.xs,
    },
    message: { color: colors.ink, ...type.text, marginBottom: space.sm },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.section, marginTop: -space.sm },
    button: { minHeight: layout.controlHeight, justifyContent: 'center' },
    action: { color: colors.brand, ...type.label },
    dismiss: { color: colors.muted, ...type.strong },
  }),
);
