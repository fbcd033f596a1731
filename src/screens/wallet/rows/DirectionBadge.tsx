import { StyleSheet, View } from 'react-native';
import type { EntryType } from '../../../ledger/types';
import { Icon } from '../../../ui/icons/Icon';
import { iconSize, radius } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { type EntryStanding, isToCome } from './entryStanding';

/** An arrow for money in or out, with a sign at its corner while the entry is not recorded. */
export function DirectionBadge({ type, standing }: { readonly type: EntryType; readonly standing: EntryStanding }) {
  const colors = useThemeColors();
  const styles = useStyles();
  const income = type === 'income';
  const toCome = isToCome(standing);
  return (
    <View style={[styles.badge, { backgroundColor: income ? colors.incomeBadge : colors.expenseBadge }]}>
      <Icon
        name={income ? 'arrow-down' : 'arrow-up'}
        size={iconSize.header}
        color={income ? colors.income : colors.expenseAccent}
      />
      {standing === 'recorded' ? null : (
        <View style={styles.sign}>
          <Icon
            name={toCome ? 'time-outline' : 'alert-circle-outline'}
            size={16}
            color={toCome ? colors.plannedText : colors.warning}
          />
        </View>
      )}
    </View>
  );
}

const SIZE = 40;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    badge: {
      width: SIZE,
      height: SIZE,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    sign: {
      position: 'absolute',
      end: -4,
      bottom: -4,
      borderRadius: radius.round,
      padding: 2,
      backgroundColor: colors.surface,
    },
  }),
);
