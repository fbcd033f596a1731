import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useStyles } from '../../ui/settings/useStyles';
import { useTabHeader } from '../../ui/tabs/useTabHeader';

/** A tab's page: its title and what stands below. */
export function PlainTab({ title, children }: { readonly title: string; readonly children?: ReactNode }) {
  const styles = useStyles();
  useTabHeader({ title });
  return (
    <ScrollView style={styles.safe} contentContainerStyle={styles.container}>
      {children}
    </ScrollView>
  );
}
