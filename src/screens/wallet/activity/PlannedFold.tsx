import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import { pressedFill } from '../../../ui/interaction/pressedFill';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface PlannedFoldProps {
  readonly count: number;
  readonly net: Minor;
  readonly open: boolean;
  readonly onToggle: () => void;
}

/** Shows and hides the entries still to come. */
export function PlannedFold({ count, net, open, onToggle }: PlannedFoldProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const title = tr('{count} planned', undefined, { count });
  const amount = formatCurrency(net, true);
  return (
    <Pressable
      role="button"
      aria-label={`${title}, ${amount}`}
      aria-expanded={open}
      accessibilityHint={tr(open ? 'Hides entries still to come' : 'Shows entries still to come')}
      onPress={onToggle}
      style={(state) => [styles.fold, pressedFill(state, colors)]}
    >
      <Icon name="time-outline" size={iconSize.row} color={colors.plannedText} />
      <Text style={styles.title}>{title}</Text>
      <View style={styles.end}>
        <Text numberOfLines={1} style={styles.net}>
          {amount}
        </Text>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={colors.muted} />
      </View>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    fold: {
      marginTop: space.md, // as headings do, rows of the list keep their own distance from what is above
      minHeight: layout.controlHeight,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      borderRadius: radius.run,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      columnGap: space.sm,
      backgroundColor: colors.surface,
      ...outline,
    },
    end: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginStart: 'auto' },
    title: { flexShrink: 1, color: colors.ink, ...type.strong },
    net: { color: colors.muted, ...type.text, fontVariant: ['tabular-nums'] },
  }),
);
