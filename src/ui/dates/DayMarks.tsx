import { StyleSheet, View } from 'react-native';
import { radius } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

/** What happened on a day: money in, money out, or something planned. */
export type DayMark = 'income' | 'expense' | 'scheduled';

export function DayMarks({ marks, selected }: { readonly marks: readonly DayMark[]; readonly selected: boolean }) {
  const styles = useMarkStyles();
  return (
    <View style={styles.marks}>
      {marks.map((mark) => (
        <View
          key={mark}
          style={[
            styles.mark,
            styles[mark],
            selected && styles.onFill,
            selected && mark === 'income' && styles.incomeOnFill,
          ]}
        />
      ))}
    </View>
  );
}

const useMarkStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    marks: { height: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 },
    mark: { width: 7, height: 7, borderRadius: radius.round, borderWidth: 1, borderColor: 'transparent' },
    income: { backgroundColor: colors.income },
    expense: { backgroundColor: colors.expense },
    scheduled: { borderColor: colors.muted },
    onFill: { borderColor: colors.white },
    // On the green of a chosen day the usual green would look like the empty ring of a plan.
    incomeOnFill: { backgroundColor: colors.leaf },
  }),
);
