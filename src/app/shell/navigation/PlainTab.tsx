import { ScrollView, StyleSheet, Text } from 'react-native';
import { inputDirectionStyle } from '../../../localization/presentation';
import { space } from '../../../ui/layout/tokens';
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
    <ScrollView style={styles.safe} contentContainerStyle={[styles.container, plainStyles.belowTitle]}>
      <Text style={[styles.explanation, inputDirectionStyle()]}>{subtitle}</Text>
    </ScrollView>
  );
}

const plainStyles = StyleSheet.create({ belowTitle: { alignSelf: 'flex-start', paddingTop: space.sm } });
