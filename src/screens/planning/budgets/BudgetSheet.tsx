import { StyleSheet, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { HelpInfo } from '../../../ui/feedback/HelpInfo';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { WalletAmountField } from '../../../ui/inputs/WalletAmountField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BudgetCategory } from './BudgetCategory';
import { CarryForward } from './CarryForward';
import { type BudgetForm, type BudgetSheetProps, useBudgetForm } from './useBudgetForm';

/** Sets a limit, and whether what is left of it is carried forward. */
export function BudgetSheet(props: BudgetSheetProps) {
  const { state, period, budget, onClose } = props;
  const shared = useSharedStyles();
  const form = useBudgetForm(props);
  const { category, busy } = form;
  const { baseCurrency: currency } = state.settings;
  const label = category === undefined ? undefined : categoryLabel(state, 'expense', category);
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={onClose}>
      <Editor
        title={budget && label !== undefined ? { shown: label } : text('Add a budget')}
        back
        onClose={onClose}
        closeDisabled={busy}
        feedbackKey={form.error}
        saveAction={{
          label: busy ? text('Saving…') : text('Save budget'),
          disabled: busy || !form.ready,
          onPress: () => void form.submit(),
        }}
      >
        <View style={shared.form}>
          {budget ? null : <BudgetCategory state={state} period={period} form={form} />}
          <WalletAmountField
            {...browserEnter(() => void form.submit())}
            label={tr('Limit in {currency}', undefined, { currency })}
            accessibilityLabel={
              label && tr('Budget limit for {category} in {currency}', undefined, { category: label, currency })
            }
            wallet={state}
            locale={form.locale}
            selectTextOnFocus
            value={form.limit}
            onChangeText={form.setLimit}
            invalid={form.limitFails}
            editable={!busy}
          />
          <CarryForward form={form} period={period} budget={budget} category={label} />
          {budget ? <Removal form={form} /> : null}
          <Help />
        </View>
      </Editor>
    </AccessibleModal>
  );
}

function Removal({ form: { busy, removing, askToRemove, remove } }: { readonly form: BudgetForm }) {
  const shared = useSharedStyles();
  if (!removing) {
    return (
      <View style={shared.card}>
        <SettingsRow
          icon="trash-outline"
          label={tr('Remove budget')}
          destructive
          trailing={null}
          last
          disabled={busy}
          onPress={askToRemove}
        />
      </View>
    );
  }
  return (
    <View style={styles.removal}>
      <RiskNotice message={text('Removing this limit keeps its transactions. This change has no Undo.')} />
      <Button kind="delete" label={text('Remove budget')} busy={busy} onPress={() => void remove()} />
    </View>
  );
}

function Help() {
  const paragraphs = [
    tr('Weekly, monthly and yearly limits are separate. Changing a limit does not change any transaction.'),
    tr(
      'Weeks run Monday to Sunday; months and years follow the calendar. Rollover starts in the current period. Unused allowance carries forward, overspending reduces the next allowance, and refunds reduce spending in their recorded period. Only recorded entries through today count. Changing a limit affects this period and later periods; past allocations stay unchanged. Reset starts fresh in this period and keeps its recorded spending. Turning rollover off returns to independent period limits.',
    ),
  ];
  return <HelpInfo title={text('How budgets work')} text={{ shown: paragraphs.join('\n\n') }} />;
}

const styles = StyleSheet.create({ removal: { gap: space.md } });
