import { StyleSheet, View } from 'react-native';
import { isTransferFee } from '../../ledger/entryFields';
import { text } from '../../localization/translate';
import { RiskNotice } from '../../ui/feedback/RiskNotice';
import { layout, space } from '../../ui/layout/tokens';
import { Editor } from '../../ui/pages/Editor';
import { choosesCategory, countsAtOnce, hasOtherSide, isForeign, repeats } from './draft/draftMeaning';
import { AmountField } from './fields/AmountField';
import { CategoryField } from './fields/CategoryField';
import { ConversionField } from './fields/ConversionField';
import { DateField } from './fields/DateField';
import { NameField } from './fields/NameField';
import { NoteField } from './fields/NoteField';
import { PaidField } from './fields/PaidField';
import { RepeatField } from './fields/RepeatField';
import { TransferField } from './fields/TransferField';
import { TypeField } from './fields/TypeField';
import { type EntryFormProps, useEntryForm } from './useEntryForm';

interface NewTransactionScreenProps extends EntryFormProps {
  readonly onClose: () => void;
  /** Leaves the editor for the wallets in the settings. */
  readonly onOpenWalletSettings?: () => void;
}

/** Writes a new entry down, or changes one. Give it another key at every opening. */
export function NewTransactionScreen({ onClose, onOpenWalletSettings, ...props }: NewTransactionScreenProps) {
  const form = useEntryForm(props);
  const { draft, context, saving } = form;
  const saveLabel = countsAtOnce(draft, context) ? text('Save Transaction') : text('Save planned entry');
  return (
    <Editor
      title={context.edited ? text('Edit transaction') : text('New transaction')}
      onClose={onClose}
      closeDisabled={saving}
      saveAction={{
        label: saving ? text('Saving…') : saveLabel,
        onPress: form.save,
        disabled: saving,
        testID: 'entry-save',
      }}
      feedbackKey={draft.feedback}
    >
      <View style={entryStyles.form}>
        {context.edited?.needsRateReview ? (
          <RiskNotice
            message={text(
              'Confirm the exchange rate for this scheduled payment. The previous rate choice does not cover it.',
            )}
          />
        ) : null}
        <TypeField form={form} />
        <AmountField form={form} />
        {isTransferFee(context.edited) ? null : <DateField form={form} />}
        {isForeign(draft, context) ? <ConversionField form={form} /> : null}
        <NameField form={form} />
        {hasOtherSide(draft, context) ? (
          <TransferField form={form} onOpenWalletSettings={onOpenWalletSettings} />
        ) : null}
        {choosesCategory(draft) ? <CategoryField form={form} /> : null}
        {draft.action === 'adjusted' || isTransferFee(context.edited) ? null : <PaidField form={form} />}
        <NoteField form={form} />
        {repeats(draft, context) ? <RepeatField form={form} /> : null}
        {/* Keeps touches off while it saves. To disable the fields, all of them would be drawn anew, twice. */}
        {saving ? <View style={StyleSheet.absoluteFill} /> : null}
      </View>
    </Editor>
  );
}

const entryStyles = StyleSheet.create({
  form: { width: '100%', maxWidth: layout.formWidth, alignSelf: 'center', gap: space.xl },
});
