import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { isForecast } from '../../../ledger/entryFields';
import type { DateKey, ReceiptRef, StoredReceipt, Transaction, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { useToday } from '../../../ui/dates/useToday';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { layout, space } from '../../../ui/layout/tokens';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { FormScrollView } from '../../../ui/pages/FormScrollView';
import { SettingsLayout, useSettingsScrollInsets } from '../../../ui/pages/SettingsLayout';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { entryStanding } from '../../rows/entryStanding';
import { ConfirmCard } from './ConfirmCard';
import { DetailHeader } from './DetailHeader';
import { EntryFacts } from './EntryFacts';
import { EntryHero } from './EntryHero';
import { ReceiptAttachments } from './ReceiptAttachments';
import { TransactionCategoryEditor } from './TransactionCategoryEditor';

interface TransactionDetailScreenProps {
  readonly transaction: Transaction;
  /** The wallet that the entry belongs to. */
  readonly state: Wallet;
  /** A change of this entry is under way. */
  readonly busy?: boolean;
  /** Why the last change failed, as English source text. */
  readonly actionError: string;
  readonly onClose: () => void;
  readonly onEdit: () => void;
  readonly onDelete: () => void;
  /** Absent for a recorded entry. */
  readonly onConfirm?: ((date: DateKey) => void) | undefined;
  /** Rejects with the sentence that the person reads, as do the two below. */
  readonly onEditCategoryColor: (color: string) => Promise<void>;
  readonly onSaveReceipts: (receipts: readonly StoredReceipt[]) => Promise<void>;
  readonly onDownloadReceipt: (receipt: ReceiptRef) => Promise<void>;
  readonly onViewCategory: () => void;
  readonly onViewDate: () => void;
}

/** All about one entry. Give it another key at every opening. */
export function TransactionDetailScreen({ transaction, state, busy = false, ...props }: TransactionDetailScreenProps) {
  const { actionError, onClose, onEdit, onDelete, onConfirm, onViewCategory, onViewDate } = props;
  const changeable = !isForecast(transaction);
  const shared = useSharedStyles();
  const [recoloring, setRecoloring] = useState(false);
  // Colours are kept for listed categories alone. The one of a transfer is not.
  const recolorable = sharedCategoryNames(state).includes(transaction.category);
  const scrollInsets = useSettingsScrollInsets(shared.modalContent);
  return (
    <SettingsLayout scrollUnderTabBar style={shared.safe}>
      <DetailHeader busy={busy} onClose={onClose} onEdit={changeable ? onEdit : undefined} />
      <FormScrollView feedbackKey={actionError} contentContainerStyle={[shared.modalContent, scrollInsets]}>
        <View style={styles.blocks}>
          <EntryHero transaction={transaction} standing={entryStanding(transaction, useToday())} />
          <ErrorText message={actionError} advice={text('Try again or close these details.')} />
          {onConfirm ? (
            <ConfirmCard transaction={transaction} busy={busy} onConfirm={onConfirm} onEdit={onEdit} />
          ) : null}
          <EntryFacts
            transaction={transaction}
            state={state}
            busy={busy}
            onViewCategory={onViewCategory}
            onViewDate={onViewDate}
          />
          {changeable ? (
            <>
              <ReceiptAttachments
                receipts={transaction.receipts}
                busy={busy}
                onSave={props.onSaveReceipts}
                onDownload={props.onDownloadReceipt}
              />
              <View style={shared.card}>
                {recolorable ? (
                  <SettingsRow
                    icon="color-palette-outline"
                    label={tr('Edit category color')}
                    disabled={busy}
                    onPress={() => setRecoloring(true)}
                  />
                ) : null}
                <SettingsRow
                  last
                  destructive
                  trailing={null}
                  icon="trash-outline"
                  label={tr('Delete Transaction')}
                  disabled={busy}
                  onPress={onDelete}
                />
              </View>
            </>
          ) : null}
        </View>
      </FormScrollView>
      <AccessibleModal
        visible={recoloring}
        presentationStyle="pageSheet"
        animationType="slide"
        onRequestClose={() => {
          if (!busy) setRecoloring(false);
        }}
      >
        <TransactionCategoryEditor
          transaction={transaction}
          state={state}
          busy={busy}
          onSave={props.onEditCategoryColor}
          onClose={() => setRecoloring(false)}
        />
      </AccessibleModal>
    </SettingsLayout>
  );
}

const styles = StyleSheet.create({
  blocks: { width: '100%', maxWidth: layout.formWidth, alignSelf: 'center', gap: space.section },
});
