import { useState } from 'react';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { BudgetPeriod, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { ChoiceGroup } from '../../../ui/controls/ChoiceGroup';
import { SearchField } from '../../../ui/controls/SearchField';
import { TextButton } from '../../../ui/controls/TextButton';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { FEW_CATEGORIES, matchingOptions, type PickerOption } from '../../../ui/inputs/pickerOptions';
import { LiveText } from '../../../ui/interaction/LiveText';
import { useFirstRows } from '../../../ui/lists/useFirstRows';
import { Section } from '../../../ui/pages/Section';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import type { BudgetForm } from './useBudgetForm';

interface BudgetCategoryProps {
  readonly state: Wallet;
  readonly period: BudgetPeriod;
  readonly form: BudgetForm;
}

/** Chooses what the limit is for, among the categories that have none. */
export function BudgetCategory({ state, period, form }: BudgetCategoryProps) {
  const shared = useSharedStyles();
  const [search, setSearch] = useState('');
  const choices = categoriesWithout(state, period);
  const matches = matchingOptions(choices, search);
  const find = (typed: string) => {
    setSearch(typed);
    const isSeen = matchingOptions(choices, typed).some(({ value }) => value === form.category);
    if (!isSeen) form.setCategory(undefined); // or the limit would be saved for a category out of sight
  };
  return (
    <Section title={tr('Category')}>
      {choices.length > FEW_CATEGORIES ? (
        <SearchField
          placeholder={tr('Search categories')}
          value={search}
          onChangeText={find}
          onClear={() => setSearch('')}
          disabled={form.busy}
        />
      ) : null}
      {matches.length === 0 ? (
        <LiveText style={shared.explanation}>{tr('No matching categories')}</LiveText>
      ) : (
        <Choices key={search} options={matches} form={form} />
      )}
    </Section>
  );
}

const PAGE = 30;

interface ChoicesProps {
  readonly options: readonly PickerOption[];
  readonly form: BudgetForm;
}

function Choices({ options, form: { category = '', setCategory, busy } }: ChoicesProps) {
  const { shown, showMore } = useFirstRows(options, PAGE);
  return (
    <>
      <ChoiceGroup label={tr('Category')} options={shown} value={category} onChange={setCategory} disabled={busy} />
      {showMore ? <TextButton label={text('Show more categories')} disabled={busy} onPress={showMore} /> : null}
    </>
  );
}

/** The expense categories that have no limit for such a period. */
function categoriesWithout(state: Wallet, period: BudgetPeriod): readonly PickerOption[] {
  const limited = new Set(state.budgets.filter((budget) => budget.period === period).map(({ category }) => category));
  return state.categories.expense
    .filter((name) => !limited.has(name))
    .map((name) => ({
      value: name,
      label: categoryLabel(state, 'expense', name),
      color: getCategoryColor(state, 'expense', name),
    }));
}
