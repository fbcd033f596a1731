import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { useThemeColors } from '../theme/appearance';
import type { SaveAction } from './saveAction';
import { useSaveKeys } from './useSaveKeys';

interface SaveButtonProps extends SaveAction {
  readonly language?: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** The solid button of an editor's header. */
export function SaveButton({ label, language, style, ...button }: SaveButtonProps) {
  const colors = useThemeColors();
  return (
    <IconButton
      {...button}
      ref={useSaveKeys()}
      name="checkmark"
      accessibilityLabel={tr(label, language)}
      color={colors.white}
      backgroundColor={colors.actionFill}
      style={[styles.disc, style]}
    />
  );
}

const SIZE = 44;

/** Its outline shows only where the system takes the colours away, and then it is what makes the button one. */
const styles = StyleSheet.create({
  disc: { minWidth: SIZE, minHeight: SIZE, borderWidth: 1, borderColor: 'transparent' },
});
