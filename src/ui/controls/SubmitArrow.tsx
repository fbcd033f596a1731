import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { isRtl } from '../../localization/presentation';
import { Icon } from '../icons/Icon';
import { inReadingDirection } from '../icons/inReadingDirection';
import { pressedDim } from '../interaction/pressedDim';
import { iconSize, radius } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';

interface SubmitArrowProps {
  readonly label: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
  readonly busy?: boolean;
  readonly rtl?: boolean;
  readonly testID?: string;
}

export const ARROW_SIZE = 58;

/** The round button that sends a secret on its way. */
export function SubmitArrow({
  label,
  onPress,
  disabled = false,
  busy = false,
  rtl = isRtl(),
  testID,
}: SubmitArrowProps) {
  const colors = useThemeColors();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      disabled={disabled} // not while busy: a browser would take the focus away
      onPress={busy ? undefined : onPress}
      testID={testID}
      style={(state) => [
        styles.arrow,
        { backgroundColor: colors.actionFill, borderColor: colors.actionFill },
        pressedDim(state, disabled || busy),
      ]}
    >
      {busy ? (
        <ActivityIndicator aria-hidden size="small" color={colors.white} />
      ) : (
        <Icon name={inReadingDirection('arrow-forward', rtl)} size={iconSize.empty} color={colors.white} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  arrow: {
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    borderRadius: radius.round,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
