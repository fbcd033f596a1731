import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { heading } from '../interaction/heading';
import { layout, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface PaneTitleProps extends Pick<TextProps, 'aria-label'> {
  /** 1 for the tab's title, 2 for a pane beside it. */
  readonly level: 1 | 2;
  readonly title: string;
  /** Buttons at its end. */
  readonly children?: ReactNode;
}

/** Stands over a pane of a wide window, in one line with the titles of its neighbours. */
export function PaneTitle({ level, title, children, ...text }: PaneTitleProps) {
  const styles = useStyles();
  return (
    <View style={styles.place}>
      <Text {...text} {...heading(level)} numberOfLines={1} style={[styles.title, level === 1 && styles.tab]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    place: {
      marginTop: layout.titleTop,
      minHeight: layout.rowHeight,
      flexDirection: 'row',
      alignItems: 'center',
    },
    title: { flex: 1, color: colors.ink, ...type.block },
    tab: { ...type.display },
  }),
);
