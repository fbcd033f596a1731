import type { ReactElement } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { Transaction } from '../../ledger/types';
import { layout, space, type } from '../../ui/layout/tokens';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { useLargeText } from '../../ui/layout/useLargeText';
import { AnimatedNumberText } from '../../ui/motion/AnimatedNumberText';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { EntryTarget, type EntryTargetProps } from './EntryTarget';
import { type EntryStanding, isToCome } from './entryStanding';
import type { EntryTexts } from './entryTexts';

interface EntryRowProps extends Omit<EntryTargetProps, 'entryId' | 'style' | 'children'> {
  readonly transaction: Transaction;
  readonly standing: EntryStanding;
  readonly texts: EntryTexts;
  readonly disc: ReactElement;
  /** Below the name. */
  readonly line: ReactElement;
  /** Behind the amount. */
  readonly end?: ReactElement;
  readonly isLast: boolean;
  /** Gives the name a second line, and where that is not enough, the amount a line of its own. */
  readonly wholeName?: boolean;
}

/** Below this width the amount leaves some of its room to the name. */
const NARROW = 380;
/** Below this one, long words need the room of what stands beside them. */
const CRAMPED = 250;

/** The two-line row of an entry, whatever its list tells of it. */
export function EntryRow(props: EntryRowProps) {
  const {
    transaction,
    standing,
    texts,
    disc,
    line,
    end,
    isLast,
    wholeName = false,
    selected = false,
    ...target
  } = props;
  const styles = useStyles();
  const largeText = useLargeText();
  const { width } = useContentLayout();
  const { fontScale } = useWindowDimensions();
  const narrow = width < NARROW;
  const room = width / Math.max(1, fontScale);
  const cramped = room < CRAMPED;
  const stacked = largeText || (wholeName && room < NARROW);
  const tone = isToCome(standing) && styles.toCome;
  return (
    <View style={[styles.row, !isLast && styles.divided, selected && styles.selected]}>
      {/* Lies below the rest, which lets presses through unless it is a target itself. */}
      <EntryTarget {...target} entryId={transaction.id} selected={selected} style={StyleSheet.absoluteFill} />
      {cramped ? null : disc}
      <View style={[styles.content, stacked && styles.stacked]}>
        <View style={[styles.name, !stacked && styles.besideAmount]}>
          <View aria-hidden style={styles.still}>
            <Text numberOfLines={largeText ? undefined : wholeName ? 2 : 1} style={[styles.title, tone]}>
              {texts.title}
            </Text>
          </View>
          {line}
        </View>
        <View aria-hidden style={[styles.money, styles.still, stacked && styles.below]}>
          <AnimatedNumberText
            key={transaction.id} // a row that another entry takes over does not roll to its amount
            value={texts.amount}
            numericValue={texts.signedAmount}
            style={[styles.amount, narrow && styles.small, transaction.type === 'income' && styles.income, tone]}
          />
          {texts.original ? <Text style={styles.original}>{texts.original}</Text> : null}
        </View>
      </View>
      {cramped ? null : end}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: {
      minHeight: 72,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    selected: { backgroundColor: colors.secondaryContainer },
    still: { pointerEvents: 'none' },
    content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, pointerEvents: 'box-none' },
    stacked: { flexDirection: 'column', alignItems: 'stretch', gap: space.xs },
    name: { pointerEvents: 'box-none' },
    besideAmount: { flex: 1 },
    title: { color: colors.ink, ...type.body, fontWeight: '600' },
    money: { flexShrink: 0, alignItems: 'flex-end' },
    below: { alignSelf: 'flex-end' },
    amount: { color: colors.ink, ...type.strong, textAlign: 'end' },
    small: { fontSize: 14 },
    income: { color: colors.income },
    toCome: { color: colors.plannedText },
    original: { color: colors.muted, ...type.caption, textAlign: 'end', fontVariant: ['tabular-nums'] },
  }),
);
