import { Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { useSharedStyles } from '../../../ui/controls/useSharedStyles';

/** Why the last attempt failed. */
export function StepError({ error }: { readonly error: string }) {
  const styles = useSharedStyles();
  if (!error) return null;
  return (
    <Text role="alert" style={styles.warningText}>
      {tr(error)}
    </Text>
  );
}
