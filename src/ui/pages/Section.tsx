import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../controls/TextButton';
import { heading } from '../interaction/heading';
import { layout, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface SectionProps {
  /** Shown unchanged, as is the note. */
  readonly title: string;
  /** A line below the heading, such as the days that the section is about. */
  readonly note?: string | undefined;
  /** Stands at the end of the heading. The label is an English source text. */
  readonly action?: { readonly label: string; readonly onPress: () => void } | undefined;
  /** Stands there instead of an action, such as a menu. */
  readonly end?: ReactNode;
  /** The heading stands in line with the first control of another column. */
  readonly besideControl?: boolean;
  /** One of the main blocks of a tab. */
  readonly block?: boolean;
  /** Stands on a colour, which asks for a darker note. */
  readonly tinted?: boolean;
  readonly children: ReactNode;
}

/** What belongs together on a page, below its heading. */
export function Section({
  title,
  note,
  action,
  end,
  besideControl = false,
  block = false,
  tinted = false,
  children,
}: SectionProps) {
  const styles = useStyles();
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <View style={[styles.head, besideControl && styles.asControl]}>
        <View style={styles.words}>
          <Text {...heading(2)} style={[styles.title, block && styles.block]}>
            {title}
          </Text>
          {note ? <Text style={[styles.note, tinted && styles.onTint]}>{note}</Text> : null}
        </View>
        {action ? <TextButton {...action} /> : end}
      </View>
      {children}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    section: { gap: space.md },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.md },
    asControl: { minHeight: layout.controlHeight, alignContent: 'center' },
    /** In an enlarged page, what stands beside them goes below. */
    words: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
    title: { color: colors.ink, ...type.heading },
    block: { ...type.block },
    note: { color: colors.muted, ...type.caption },
    onTint: { color: colors.inkSoft },
  }),
);
