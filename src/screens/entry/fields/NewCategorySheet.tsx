import { type ComponentRef, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import {
  getAvailableNewCategoryColors,
  getDistinctCategoryColor,
  newCategoryColorIssue,
  normalizeHexColor,
} from '../../../ledger/categories/colors';
import { formerNameIssue } from '../../../ledger/categories/identities';
import { NAME_LIMITS, nameIssue } from '../../../ledger/names';
import type { EntryType, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { isCategoryTaken } from '../../../ui/display/categoryLabel';
import { CategoryColorPicker } from '../../../ui/inputs/CategoryColorPicker';
import { space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import type { NewCategory } from '../draft/entryDraft';

interface NewCategoryProps {
  readonly wallet: Wallet;
  readonly type: EntryType;
  /** What was made here before, and is not saved yet. */
  readonly draft: NewCategory | undefined;
  readonly onClose: () => void;
  readonly onDone: (category: NewCategory) => void;
}

/** Names a category that is created together with the entry. */
export function NewCategorySheet({ visible, ...editor }: NewCategoryProps & { readonly visible: boolean }) {
  return (
    <AccessibleModal
      visible={visible}
      presentationStyle="pageSheet"
      short
      animationType="slide"
      onRequestClose={editor.onClose}
    >
      <NewCategoryEditor {...editor} />
    </AccessibleModal>
  );
}

function NewCategoryEditor({ wallet, type, draft, onClose, onDone }: NewCategoryProps) {
  const [name, setName] = useState(draft?.name ?? '');
  // Kept, because the wallet can change meanwhile, and what was proposed here is not refused here.
  const [proposal] = useState(() => (draft?.proposed ? draft.color : getDistinctCategoryColor(wallet, type)));
  const [color, setColor] = useState(draft?.color ?? proposal);
  const [feedback, setFeedback] = useState('');
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const nameIssue = newCategoryIssue(wallet, name.trim());
  const done = () => {
    const category = { name: name.trim(), color: normalizeHexColor(color) ?? color };
    const proposed = category.color === proposal;
    if (nameIssue) field.current?.focus();
    const issue = nameIssue ?? (proposed ? undefined : newCategoryColorIssue(wallet, color));
    if (issue) return setFeedback(issue);
    onDone({ ...category, proposed });
    onClose();
  };
  return (
    <Editor
      title={text('New category')}
      onClose={onClose}
      feedbackKey={feedback}
      saveAction={{ label: text('Done'), onPress: done, testID: 'new-category-done' }}
    >
      <View style={{ gap: space.xl }}>
        <TextField
          label={tr('Name')}
          ref={field}
          accessibilityLabel={tr('New category name')}
          invalid={feedback !== '' && feedback === nameIssue}
          autoFocus
          maxLength={NAME_LIMITS.category}
          placeholder={tr('Name your category')}
          returnKeyType="done"
          value={name}
          onChangeText={(next) => {
            setName(next);
            setFeedback('');
          }}
          onSubmitEditing={done}
        />
        <CategoryColorPicker
          value={color}
          onChange={(next) => {
            setColor(next);
            setFeedback('');
          }}
          palette={getAvailableNewCategoryColors(wallet)}
          help={tr('An available color is selected for you.')}
          emptyPaletteMessage={tr('The preset palette is in use. A new custom color was selected for you.')}
        />
      </View>
    </Editor>
  );
}

function newCategoryIssue(wallet: Wallet, name: string): string | undefined {
  const issue = nameIssue(name, 'category');
  if (issue) return issue;
  if (isCategoryTaken(wallet, name)) return text('That category already exists. Choose it from the list instead.');
  return formerNameIssue(wallet, name);
}
