import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EntryType } from '../../ledger/types';
import { Icon } from '../../ui/icons/Icon';
import type { IconName } from '../../ui/icons/iconSymbols';
import { radius } from '../../ui/layout/tokens';
import { useThemeColors } from '../../ui/theme/appearance';

interface EntryDiscProps {
  readonly icon: IconName;
  readonly tone: EntryType | 'neutral';
  readonly size?: number;
  readonly children?: ReactNode;
}

/** What an entry is, as an icon in the colour of its direction. */
export function EntryDisc({ icon, tone, size = 40, children }: EntryDiscProps) {
  const { surfaceMuted, inkSoft, incomeBadge, income, expenseBadge, expenseAccent } = useThemeColors();
  const [backgroundColor, color] = {
    neutral: [surfaceMuted, inkSoft],
    income: [incomeBadge, income],
    expense: [expenseBadge, expenseAccent],
  }[tone];
  return (
    <View style={[styles.disc, { width: size, height: size, backgroundColor }]}>
      <Icon name={icon} size={size / 2} color={color} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { borderRadius: radius.round, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
