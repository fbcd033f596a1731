import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../layout/tokens';

/** The blocks of a settings page, one below the other. */
export function PageGroups({ children }: { readonly children: ReactNode }) {
  return <View style={styles.groups}>{children}</View>;
}

const styles = StyleSheet.create({ groups: { gap: space.section } });
