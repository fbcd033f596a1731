import { StyleSheet, Text, View } from 'react-native';
import { signedAmount } from '../../../ledger/entryFields';
import type { Transaction } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { fittedSize } from '../../../ui/display/fittedSize';
import { hyphenated } from '../../../ui/display/hyphenated';
import { Icon } from '../../../ui/icons/Icon';
import { spoken } from '../../../ui/interaction/spoken';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { EntryDisc } from '../../rows/EntryDisc';
import { entryKind } from '../../rows/entryKind';
import { type EntryStanding, standingLabels } from '../../rows/entryStanding';
import { entryTitle } from '../../rows/entryWords';

interface EntryHeroProps {
  readonly transaction: Transaction;
  readonly standing: EntryStanding;
}

/** As much as a page beside the list has room for. */
const WIDEST_AMOUNT = 380;

/** What the entry is, and how much: the top of its details. */
export function EntryHero({ transaction, standing }: EntryHeroProps) {
  const styles = useStyles();
  const largeText = useLargeText();
  const room = Math.min(useContentLayout().width - 2 * layout.screenInset, WIDEST_AMOUNT);
  const direction = transaction.type;
  const title = entryTitle(transaction);
  const income = direction === 'income';
  const kind = entryKind(transaction);
  const amount = signedAmount(transaction);
  const shown = formatCurrency(amount, true);
  const status = standing === 'recorded' ? undefined : tr(standingLabels[standing]);
  return (
    <View accessible aria-label={spoken(title, tr(kind.label), shown, status)} style={styles.hero}>
      <EntryDisc icon={kind.icon} tone={kind.neutral ? 'neutral' : direction} size={56} />
      <Text style={styles.title}>{title}</Text>
      <AnimatedNumberText
        value={shown}
        numericValue={amount}
        style={[
          styles.amount,
          largeText ? styles.wrapped : { fontSize: fittedSize(shown, type.figure.fontSize, room) },
          income && !kind.neutral && styles.income,
        ]}
      />
      {status ? <StatusPill label={status} warns={standing === 'needs-confirmation'} /> : null}
    </View>
  );
}

function StatusPill({ label, warns }: { readonly label: string; readonly warns: boolean }) {
  const colors = useThemeColors();
  const styles = useStyles();
  const color = warns ? colors.warning : colors.plannedText;
  return (
    <View style={[styles.pill, { backgroundColor: warns ? colors.warningSoft : colors.surfaceMuted }]}>
      <Icon name={warns ? 'alert-circle-outline' : 'time-outline'} size={16} color={color} />
      <Text style={[styles.status, { color }]}>{label}</Text>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    hero: { alignItems: 'center', gap: space.xs },
    title: { marginTop: space.sm, color: colors.ink, ...type.heading, textAlign: 'center', ...hyphenated },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.figure, textAlign: 'center' },
    wrapped: { ...type.display, textAlign: 'center' },
    income: { color: colors.income },
    pill: {
      marginTop: space.sm,
      minHeight: 32,
      paddingHorizontal: space.md,
      borderRadius: radius.round,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.xs,
    },
    status: { ...type.caption, fontWeight: '600' },
  }),
);
