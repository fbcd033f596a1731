import { Text } from 'react-native';
import { useSharedStyles } from '../../ui/controls/useSharedStyles';

/** Stands above a field, which carries the same words for those who cannot see them. */
export function Label({ text }: { readonly text: string }) {
  const styles = useSharedStyles();
  return <Text style={styles.subsection}>{text}</Text>;
}
