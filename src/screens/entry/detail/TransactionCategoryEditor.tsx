import { useState } from 'react';
import { View } from 'react-native';
import { transactionCategoryType } from '../../../ledger/activity/activity';
import {
  categoryColorIssue,
  categoryColors,
  getCategoryColor,
  normalizeHexColor,
} from '../../../ledger/categories/colors';
import type { Transaction, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { success } from '../../../platform/haptics';
import { CategoryColorPicker } from '../../../ui/inputs/CategoryColorPicker';
import { Editor } from '../../../ui/pages/Editor';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface TransactionCategoryEditorProps {
  readonly transaction: Transaction;
  readonly state: Wallet;
  readonly busy: boolean;
  readonly onSave: (color: string) => Promise<void>;
  readonly onClose: () => void;
}

/** Gives the category of an entry another colour. */
export function TransactionCategoryEditor(props: TransactionCategoryEditorProps) {
  const { transaction, state, onSave, onClose } = props;
  const shared = useSharedStyles();
  const { category } = transaction;
  const type = transactionCategoryType(transaction);
  const [color, setColor] = useState(getCategoryColor(state, type, category));
  const saving = useSaving();
  const busy = props.busy || saving.busy;
  const name = { kind: 'user', value: category } as const;
  const save = async () => {
    const saved = await saving.save(async () => {
      const issue = categoryColorIssue(state, type, color, category);
      if (issue) throw new Error(issue);
      await onSave(normalizeHexColor(color) ?? color);
    });
    if (!saved) return;
    success();
    onClose();
  };
  return (
    <Editor
      title={{ shown: tr('Edit {category}', undefined, { category: name }) }}
      back
      onClose={onClose}
      closeDisabled={busy}
      closeLabel={text('Back to transaction details')}
      feedbackKey={saving.error}
      saveAction={{ label: text('Save category color'), onPress: () => void save(), disabled: busy }}
    >
      <View style={shared.form}>
        <CategoryColorPicker
          value={color}
          onChange={(next) => {
            setColor(next);
            saving.clearError();
          }}
          palette={categoryColors}
          help={tr('This updates every {category} label.', undefined, { category: name })}
          disabled={busy}
        />
      </View>
    </Editor>
  );
}
