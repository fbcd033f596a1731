import { Pressable, Text } from 'react-native';
import { tr } from '../../localization/translate';
import { useSharedStyles } from './useSharedStyles';

interface PrimaryProps {
  /** English source text. */
  readonly label: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
}

export function Primary({ label, onPress, disabled = false }: PrimaryProps) {
  const styles = useSharedStyles();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.primary, disabled && styles.disabled]}
    >
      <Text style={styles.primaryText}>{tr(label)}</Text>
    </Pressable>
  );
}
