import { StyleSheet, Text, View } from 'react-native';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { DateKey, Wallet } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { space } from '../../../ui/layout/tokens';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BudgetRows } from '../../budgets/BudgetRows';
import { rangeText } from './dayTexts';

interface BudgetListProps {
  readonly state: Wallet;
  readonly today: DateKey;
  readonly rows: readonly BudgetProgress[];
  readonly onFocus: (id: string) => void;
  readonly onClose: () => void;
}

const PAGE = 30;

/** Every budget in one list. A press brings it to the large dial. */
export function AllBudgets({ visible, ...list }: BudgetListProps & { readonly visible: boolean }) {
  return (
    <AccessibleModal
      visible={visible}
      animationType="slide"
      presentationStyle="pageSheet"
      short
      onRequestClose={list.onClose}
    >
      {visible ? <BudgetList {...list} /> : null}
    </AccessibleModal>
  );
}

function BudgetList({ rows, onClose, ...budgets }: BudgetListProps) {
  const shared = useSharedStyles();
  const { shown, showMore } = useFirstRows(rows, PAGE);
  const [period, another] = new Set(rows.map(({ start, end }) => rangeText(start, end)));
  return (
    <Editor title={text('Budgets')} closeLabel={text('Done')} onClose={onClose}>
      <View style={styles.list}>
        {another ? null : <Text style={shared.explanation}>{period}</Text>}
        <BudgetRows {...budgets} rows={shown} />
        {showMore ? <TextButton label={text('Show more budgets')} onPress={showMore} /> : null}
      </View>
    </Editor>
  );
}

const styles = StyleSheet.create({ list: { gap: space.md } });
