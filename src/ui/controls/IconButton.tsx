import type { Ref } from 'react';
import {
  type ColorValue,
  type HostInstance,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { chosenProps } from '../interaction/chosenProps';
import { pressedDim } from '../interaction/pressedDim';
import { useDisabledState } from '../interaction/useDisabledState';
import { iconSize, layout, radius } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';

export interface IconButtonProps {
  readonly name: IconName;
  readonly accessibilityLabel: string;
  readonly accessibilityHint?: string | undefined;
  readonly onPress?: (() => void) | undefined;
  readonly disabled?: boolean | undefined;
  readonly selected?: boolean | undefined;
  readonly size?: number;
  readonly color?: ColorValue | undefined;
  readonly backgroundColor?: ColorValue;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string | undefined;
  readonly ref?: Ref<HostInstance>;
}

export function IconButton({
  name,
  accessibilityLabel,
  accessibilityHint,
  onPress,
  disabled = false,
  selected,
  size = iconSize.header,
  color,
  backgroundColor = 'transparent',
  style,
  testID,
  ref,
}: IconButtonProps) {
  const colors = useThemeColors();
  return (
    <Pressable
      ref={useDisabledState(disabled, ref)}
      role="button"
      aria-label={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      {...chosenProps(selected)}
      aria-disabled={disabled} // not `disabled`: a browser would take the focus away, and a save only pauses it
      hitSlop={8}
      onPress={disabled ? undefined : onPress}
      testID={testID}
      style={(state) => [styles.button, { backgroundColor }, pressedDim(state, disabled), style]}
    >
      <Icon name={name} size={size} color={color ?? colors.ink} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: layout.controlHeight,
    minHeight: layout.controlHeight,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
