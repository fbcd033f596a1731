import { Text } from 'react-native';
import { useStyles } from '../../ui/settings/useStyles';

/** Stands above a field, which carries the same words for those who cannot see them. */
export function Label({ text }: { readonly text: string }) {
  const styles = useStyles();
  return <Text style={styles.subsection}>{text}</Text>;
}
