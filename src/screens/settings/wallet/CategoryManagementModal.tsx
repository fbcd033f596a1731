import { useState } from 'react';
import type { CategoryAction } from '../../../ledger/categories/actions';
import type { CategoryIdentity, Wallet } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { CategoryEditor } from './CategoryEditor';
import { CategoryList } from './CategoryList';

interface CategoryManagementProps {
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Rejects with the sentence that the person reads. */
  readonly onChange: (action: CategoryAction) => Promise<void>;
  readonly onClose: () => void;
}

/** What the editor was opened for, in the wallet as it was then. */
interface Opened {
  readonly wallet: Wallet;
  /** Absent for a new category. */
  readonly category: CategoryIdentity | undefined;
}

/** The wallet's categories, each with its editor. */
export function CategoryManagementModal({ wallet, onChange, onClose }: CategoryManagementProps) {
  const [opened, setOpened] = useState<Opened>();
  const [search, setSearch] = useState('');
  const closeEditor = () => {
    setOpened(undefined);
    setSearch('');
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={onClose}>
      <Editor title={text('Manage categories')} onClose={onClose}>
        <CategoryList
          wallet={wallet}
          search={search}
          onSearch={setSearch}
          onOpen={(category) => setOpened({ wallet, category })}
        />
      </Editor>
      {opened ? <CategoryEditor {...opened} onChange={onChange} onClose={closeEditor} /> : null}
    </AccessibleModal>
  );
}
