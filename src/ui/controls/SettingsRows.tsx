import { View } from 'react-native';
import { useSharedStyles } from '../theme/useSharedStyles';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

/** Rows below each other in one card. */
export function SettingsRows({ rows }: { readonly rows: readonly Omit<SettingsRowProps, 'last'>[] }) {
  const styles = useSharedStyles();
  return (
    <View style={styles.card}>
      {rows.map((row, position) => (
        <SettingsRow key={row.label} {...row} last={position === rows.length - 1} />
      ))}
    </View>
  );
}
