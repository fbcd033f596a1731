import { StyleSheet, View } from 'react-native';
import type { EntryType } from '../../ledger/types';
import { Icon } from '../../ui/icons/Icon';
import { radius } from '../../ui/layout/tokens';
import { useThemeColors } from '../../ui/theme/appearance';
import { EntryDisc } from './EntryDisc';
import { type EntryStanding, isToCome } from './entryStanding';

/** An arrow for money in or out, with a sign at its corner while the entry is not recorded. */
export function DirectionBadge({ type, standing }: { readonly type: EntryType; readonly standing: EntryStanding }) {
  const colors = useThemeColors();
  const toCome = isToCome(standing);
  return (
    <EntryDisc icon={type === 'income' ? 'arrow-down' : 'arrow-up'} tone={type}>
      {standing === 'recorded' ? null : (
        <View style={[styles.sign, { backgroundColor: colors.surface }]}>
          <Icon
            name={toCome ? 'time-outline' : 'alert-circle-outline'}
            size={16}
            color={toCome ? colors.plannedText : colors.warning}
          />
        </View>
      )}
    </EntryDisc>
  );
}

const styles = StyleSheet.create({
  sign: { position: 'absolute', end: -4, bottom: -4, borderRadius: radius.round, padding: 2 },
});
