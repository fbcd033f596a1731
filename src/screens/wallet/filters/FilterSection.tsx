/*
 * Puts a translated title above its children and joins them into one group for assistive
 * technology.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { heading } from '../../../ui/controls/heading';
import { space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface FilterSectionProps {
  /** English source text. */
  readonly title: string;
  readonly children: ReactNode;
}

export function FilterSection({ title, children }: FilterSectionProps) {
  const styles = useStyles();
  // The title is used twice, as the group's accessible name and as the visible heading. Both go
  // through tr, so a caller that passes a translated title would have it translated again.
  return (
    <View role="group" aria-label={tr(title)} style={styles.section}>
      <Text {...heading(2)} style={styles.title}>
        {tr(title)}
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
