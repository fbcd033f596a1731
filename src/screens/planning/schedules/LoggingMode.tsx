import { Pressable, StyleSheet, Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { hyphenated } from '../../../ui/display/hyphenated';
import { Icon } from '../../../ui/icons/Icon';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { useDisabledState } from '../../../ui/interaction/useDisabledState';
import { iconSize, layout, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface LoggingModeProps {
  readonly asks: boolean;
  readonly disabled: boolean;
  readonly onSwitch: () => void;
}

/** Whether a schedule records its entries or asks for them. A press changes it. */
export function LoggingMode({ asks, disabled, onSwitch }: LoggingModeProps) {
  const styles = useStyles();
  const { brand, muted } = useThemeColors();
  const words = asks ? tr('Asks you to confirm') : tr('Auto-logs on due date');
  return (
    <Pressable
      ref={useDisabledState(disabled, undefined)}
      role="button"
      aria-label={tr('Change logging mode. Currently: {mode}', undefined, { mode: words })}
      aria-disabled={disabled} // not `disabled`: a browser would take the focus away while the change is saved
      onPress={disabled ? undefined : onSwitch}
      style={(state) => [styles.mode, pressedDim(state, disabled)]}
    >
      <Icon name={asks ? 'notifications-outline' : 'flash-outline'} size={iconSize.row} color={brand} />
      <Text style={styles.words}>{words}</Text>
      <Icon name="swap-horizontal" size={iconSize.row} color={muted} />
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    mode: {
      minHeight: layout.controlHeight,
      marginHorizontal: layout.cardInset,
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.sm,
    },
    words: { flexShrink: 1, color: colors.inkSoft, ...type.text, ...hyphenated },
  }),
);
