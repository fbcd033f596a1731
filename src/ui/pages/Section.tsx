import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { heading } from '../interaction/heading';
import { space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface SectionProps {
  /** Shown unchanged. */
  readonly title: string;
  readonly children: ReactNode;
}

/** What belongs together on a page, below its heading. */
export function Section({ title, children }: SectionProps) {
  const styles = useStyles();
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <Text {...heading(2)} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    section: { gap: space.md },
    title: { color: colors.ink, ...type.heading },
  }),
);
