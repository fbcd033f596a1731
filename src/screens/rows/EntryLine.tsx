import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { tr } from '../../localization/translate';
import { pressedDim } from '../../ui/interaction/pressedDim';
import { space, type } from '../../ui/layout/tokens';
import { useLargeText } from '../../ui/layout/useLargeText';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { type EntryStanding, isToCome } from './entryStanding';
import { InlineCategoryLabel } from './InlineCategoryLabel';

interface EntryLineProps {
  readonly standing: EntryStanding;
  /** Empty for a recorded entry. */
  readonly status: string;
  /** Empty where the list tells the day. */
  readonly date: string;
  readonly category: string;
  readonly categoryColor: string;
  /** With these, the date and the category are targets of their own. */
  readonly onDatePress?: (() => void) | undefined;
  readonly onCategoryPress?: (() => void) | undefined;
  readonly onLongPress?: (() => void) | undefined;
}

/** What a row tells below the entry's name. */
export function EntryLine({ standing, status, date, category, categoryColor, ...targets }: EntryLineProps) {
  const styles = useStyles();
  const largeText = useLargeText();
  const toCome = isToCome(standing);
  const tone = toCome && styles.toCome;
  const { onLongPress } = targets;
  return (
    <View style={[styles.line, largeText && styles.stacked]}>
      {status ? (
        <Fact>
          <Text style={[styles.text, toCome ? tone : styles.due]}>{largeText ? status : `${status} ·`}</Text>
        </Fact>
      ) : null}
      {date ? (
        <Fact
          label={tr('View {date} in Calendar', undefined, { date })}
          onPress={targets.onDatePress}
          onLongPress={onLongPress}
        >
          <Text style={[styles.text, tone]}>{date}</Text>
        </Fact>
      ) : null}
      <Fact
        label={tr('Filter Activity by {category}', undefined, { category: { kind: 'user', value: category } })}
        onPress={targets.onCategoryPress}
        onLongPress={onLongPress}
      >
        <InlineCategoryLabel color={categoryColor} label={category} muted={toCome} wrap={largeText} />
      </Fact>
    </View>
  );
}

interface FactProps {
  readonly label?: string;
  readonly onPress?: (() => void) | undefined;
  readonly onLongPress?: (() => void) | undefined;
  readonly children: ReactNode;
}

/** Without an own press it lets the row be pressed through it, which also reads it out. */
function Fact({ label, onPress, onLongPress, children }: FactProps) {
  const styles = useStyles();
  if (!onPress) {
    return (
      <View aria-hidden style={[styles.fact, styles.still]}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={space.sm}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [styles.fact, pressedDim({ pressed })]}
    >
      {children}
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm, pointerEvents: 'box-none' },
    stacked: { flexDirection: 'column', alignItems: 'flex-start' },
    fact: { minHeight: 24, maxWidth: '100%', justifyContent: 'center' }, // as high as a pointer needs
    still: { pointerEvents: 'none' },
    text: { color: colors.muted, ...type.caption },
    toCome: { color: colors.plannedText },
    due: { color: colors.warning },
  }),
);
