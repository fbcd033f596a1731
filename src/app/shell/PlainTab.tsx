import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { useSharedStyles } from '../../ui/controls/useSharedStyles';
import { space } from '../../ui/layout/tokens';
import { useTabHeader } from '../../ui/tabs/useTabHeader';

interface PlainTabProps {
  readonly title: string;
  readonly subtitle?: string;
  readonly children?: ReactNode;
}

/** A tab's page with little on it. */
export function PlainTab({ title, subtitle, children }: PlainTabProps) {
  const styles = useSharedStyles();
  useTabHeader({ title });
  return (
    <ScrollView style={styles.safe} contentContainerStyle={[styles.container, plainStyles.belowTitle]}>
      {subtitle ? <Text style={[styles.explanation, inputDirectionStyle()]}>{subtitle}</Text> : null}
      {children}
    </ScrollView>
  );
}

const plainStyles = StyleSheet.create({ belowTitle: { alignSelf: 'flex-start', paddingTop: space.sm } });
