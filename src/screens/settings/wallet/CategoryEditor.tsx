import { useState } from 'react';
import { Text, View } from 'react-native';
import type { CategoryAction } from '../../../ledger/categories/actions';
import { getCategoryColor, getDistinctCategoryColor } from '../../../ledger/categories/colors';
import { formerNameIssue } from '../../../ledger/categories/identities';
import { sharedCategoryUsage } from '../../../ledger/categories/sharedCategories';
import { nameIssue } from '../../../ledger/names';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { listed, text, tr } from '../../../localization/translate';
import { categoryLabel, isCategoryTaken } from '../../../ui/display/categoryLabel';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSettingsReturnFocus } from '../../../ui/pages/useSettingsReturnFocus';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { CategoryFields } from './CategoryFields';
import { CategoryMerge } from './CategoryMerge';
import { CategoryRemoval } from './CategoryRemoval';

interface CategoryEditorProps {
  /** As it was when the editor opened, and as the changes expect it to be still. */
  readonly wallet: Wallet;
  /** Absent for a new category. */
  readonly category: CategoryIdentity | undefined;
  readonly onChange: (action: CategoryAction) => Promise<void>;
  readonly onClose: () => void;
}

/** Names and colours a category, merges it into another one, or removes it. */
export function CategoryEditor({ wallet, category, onChange, onClose }: CategoryEditorProps) {
  const shared = useSharedStyles();
  const [step, setStep] = useState<'fields' | 'merge' | 'removal'>('fields');
  const [name, setName] = useState(category?.name ?? '');
  const [color, setColor] = useState(() =>
    category ? getCategoryColor(wallet, category.type, category.name) : getDistinctCategoryColor(wallet, 'expense'),
  );
  const { busy, error, save, clearError, correcting } = useSaving({
    fallback: text('Could not save this change. Try it again.'),
  });
  const { register, returnTo } = useSettingsReturnFocus();
  const usage = category ? usageTexts(wallet, category.name) : [];
  const close = () => {
    if (!busy) onClose();
  };
  const submit = async (action: CategoryAction) => {
    if (await save(() => onChange(action))) onClose();
  };
  const goTo = (next: typeof step) => {
    clearError();
    setStep(next);
  };
  const issue = categoryNameIssue(wallet, name.trim(), category?.name);
  const saveFields = () => {
    if (!name.trim()) return;
    if (issue) return void save(() => Promise.reject(new Error(issue)));
    const fields = { name, color, basis: wallet };
    void submit(category ? { kind: 'edit', id: category.id, ...fields } : { kind: 'add', ...fields });
  };
  const saveAction = {
    label: busy ? text('Saving…') : text('Save category'),
    disabled: busy || !name.trim(),
    onPress: saveFields,
  };
  const cancel = () => {
    goTo('fields');
    returnTo(step);
  };
  const group = { wallet, busy, onCancel: cancel };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <Editor
        key={step} // each starts at its top
        title={category ? { shown: categoryLabel(wallet, category.type, category.name) } : text('New category')}
        back
        onClose={close}
        closeDisabled={busy}
        feedbackKey={error}
        saveAction={step === 'fields' ? saveAction : undefined}
      >
        <View style={shared.form}>
          <Usage texts={usage} />
          {step === 'fields' || !category ? (
            <CategoryFields
              wallet={wallet}
              category={category}
              name={name}
              color={color}
              busy={busy}
              nameFails={error !== '' && error === issue}
              onName={correcting(setName)}
              onColor={correcting(setColor)}
              registerRow={register}
              onEnter={saveFields}
              onMerge={() => goTo('merge')}
              onRemove={usage.length > 0 ? undefined : () => goTo('removal')}
            />
          ) : step === 'merge' ? (
            <CategoryMerge
              {...group}
              category={category}
              onConfirm={(targetId) =>
                void submit({ kind: 'merge', id: category.id, targetId, shared: true, basis: wallet })
              }
            />
          ) : (
            <CategoryRemoval
              {...group}
              onConfirm={() => void submit({ kind: 'remove', id: category.id, shared: true, basis: wallet })}
            />
          )}
        </View>
      </Editor>
    </AccessibleModal>
  );
}

/** Why the category cannot be called so. A new one has no present name. */
function categoryNameIssue(wallet: Wallet, name: string, present: string | undefined): string | undefined {
  if (name === present) return undefined; // two that are alike already can still get other colours
  const issue = nameIssue(name, 'category');
  if (issue) return issue;
  if (isCategoryTaken(wallet, name, present)) return text('That category already exists.');
  return present === undefined ? formerNameIssue(wallet, name) : undefined;
}

function Usage({ texts }: { readonly texts: readonly string[] }) {
  const shared = useSharedStyles();
  return texts.length > 0 ? <Text style={shared.explanation}>{listed(...texts)}</Text> : null;
}

/** What a category holds; nothing when it is not used. */
function usageTexts(wallet: Wallet, name: string): readonly string[] {
  const { entries, schedules, budgets } = sharedCategoryUsage(wallet, name);
  return [
    ...(entries > 0 ? [tr('{count} entries', undefined, { count: entries })] : []),
    ...(schedules > 0 ? [tr('{count} repeating transactions', undefined, { count: schedules })] : []),
    ...(budgets > 0 ? [tr('{count} limits', undefined, { count: budgets })] : []),
  ];
}
