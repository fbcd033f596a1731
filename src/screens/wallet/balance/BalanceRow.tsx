import { type ColorValue, Platform, StyleSheet, Text, View } from 'react-native';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { Row, type RowProps } from '../../../ui/controls/Row';
import { Icon } from '../../../ui/icons/Icon';
import { spoken } from '../../../ui/interaction/spoken';
import { iconSize, space, type } from '../../../ui/layout/tokens';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface BalanceRowProps extends Pick<RowProps, 'last' | 'disabled' | 'focusRef'> {
  readonly label: string;
  readonly note?: string;
  readonly value: Minor;
  /** The value with the sign that it has in the sum. */
  readonly amount?: string;
  readonly color?: ColorValue;
  /** The sum itself. */
  readonly emphasized?: boolean;
  /** Opens what the amount can be changed with. */
  readonly onEdit?: () => void;
  readonly hint?: string;
}

/** One line of the sum that makes the balance. */
export function BalanceRow({
  label,
  note,
  value,
  amount = formatCurrency(value),
  emphasized = false,
  color,
  onEdit,
  hint,
  ...row
}: BalanceRowProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <Row
      {...row}
      accessible
      // Browsers read the texts of a control, so that it can be spoken to by all that it shows.
      aria-label={onEdit && Platform.OS === 'web' ? undefined : spoken(label, note, amount)}
      accessibilityHint={hint}
      onPress={onEdit}
    >
      <View style={styles.line}>
        <View style={styles.texts}>
          <Text style={emphasized ? styles.total : styles.label}>{label}</Text>
          {note ? <Text style={styles.note}>{note}</Text> : null}
        </View>
        <View style={styles.end}>
          <AnimatedNumberText
            value={amount}
            numericValue={value}
            style={[styles.amount, color !== undefined && { color }]}
          />
        </View>
      </View>
      {onEdit ? <Icon name="create-outline" size={iconSize.row} color={colors.brand} /> : null}
    </Row>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    line: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.md },
    texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100 }, // with less room, the amount goes below
    end: { marginStart: 'auto' },
    label: { color: colors.ink, ...type.text },
    total: { color: colors.ink, ...type.label },
    note: { color: colors.muted, ...type.caption },
    amount: { color: colors.ink, ...type.strong, textAlign: 'end' },
  }),
);
