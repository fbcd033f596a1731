import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { tr } from '../../localization/translate';
import { pressedDim } from '../interaction/pressedDim';
import { layout, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface TextButtonProps {
  /** English source text. */
  readonly label: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
  /** Takes something off a list, at the end of its row. */
  readonly quiet?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** For what matters less than the page's buttons. */
export function TextButton({ label, onPress, disabled = false, quiet = false, style }: TextButtonProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.button, pressedDim(state, disabled), style]}
    >
      <Text style={[styles.label, quiet && styles.quiet]}>{tr(label)}</Text>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    button: { minHeight: layout.controlHeight, justifyContent: 'center' },
    label: { color: colors.brand, ...type.strong },
    quiet: { color: colors.muted, textAlign: 'end' },
  }),
);
