import { Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { useStyles } from '../../../ui/settings/useStyles';

/** Why the last attempt failed. */
export function StepError({ error }: { readonly error: string }) {
  const styles = useStyles();
  if (!error) return null;
  return (
    <Text role="alert" style={styles.warningText}>
      {tr(error)}
    </Text>
  );
}
