import { ScrollView, StyleSheet, Text } from 'react-native';
import { inputDirectionStyle } from '../../../localization/presentation';
import { useTabHeader } from '../../../ui/tabs/useTabHeader';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface PlainTabProps {
  readonly title: string;
  readonly subtitle: string;
}

/** A tab's page with little on it. */
export function PlainTab({ title, subtitle }: PlainTabProps) {
  const styles = useSharedStyles();
  useTabHeader({ title });
  return (
    <ScrollView style={styles.safe} contentContainerStyle={[styles.container, plainStyles.column]}>
      <Text style={[styles.explanation, inputDirectionStyle()]}>{subtitle}</Text>
    </ScrollView>
  );
}

const plainStyles = StyleSheet.create({ column: { alignSelf: 'flex-start' } });
