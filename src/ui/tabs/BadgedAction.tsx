import { StyleSheet, Text, View } from 'react-native';
import { formatUiNumber } from '../../localization/formatDates';
import { IconButton } from '../controls/IconButton';
import type { IconName } from '../icons/iconSymbols';
import { radius, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

const LARGEST_SHOWN = 99;

export interface TabAction {
  /** Unique within the header. */
  readonly id: string;
  /** Tells the count as well, where there is one. */
  readonly label: string;
  /** What else a screen reader says. */
  readonly hint?: string | undefined;
  readonly icon: IconName;
  /** Symbol name for Apple's own buttons. */
  readonly symbol?: string | undefined;
  /** A count; 0 shows no badge. */
  readonly badge?: number | undefined;
  readonly testID?: string | undefined;
  readonly onPress: () => void;
}

/** A header's button, with a count at its corner. */
export function BadgedAction({ label, hint, icon, badge = 0, testID, onPress }: TabAction) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View>
      <IconButton
        name={icon}
        color={colors.brand}
        accessibilityLabel={label}
        accessibilityHint={hint}
        testID={testID}
        onPress={onPress}
      />
      {badge > 0 ? (
        <View aria-hidden style={styles.badge}>
          <Text allowFontScaling={false} style={styles.count}>
            {formatUiNumber(Math.min(badge, LARGEST_SHOWN))}
            {badge > LARGEST_SHOWN ? '+' : ''}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    badge: {
      position: 'absolute',
      top: 2,
      end: 0,
      minWidth: 18,
      height: 18,
      borderRadius: radius.round,
      paddingHorizontal: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brand,
      pointerEvents: 'none',
    },
    // Not white: in the dark the badge itself is light.
    count: { color: colors.background, ...type.badge, fontWeight: '700', fontVariant: ['tabular-nums'] },
  }),
);
