import { Text } from 'react-native';
import { useFieldStyles } from '../../ui/controls/TextField';

/** Stands above a field, which carries the same words for those who cannot see them. */
export function Label({ text }: { readonly text: string }) {
  const styles = useFieldStyles();
  return <Text style={styles.label}>{text}</Text>;
}
