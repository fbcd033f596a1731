/*
 * Lays out the sheet on which a debt is created or edited, while useDebtForm keeps the draft, the
 * checks and the saving. Each field shows one part of the draft and passes just that part to
 * change, which merges it with the rest. The save button and the Enter key both end in submit.
 * Whether the outcome is a new debt or an edit depends only on whether props.debt is given.
 */
import { View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { TextField } from '../../../ui/controls/TextField';
import { DayField } from '../../../ui/dates/DayField';
import { OptionalDayField } from '../../../ui/dates/OptionalDayField';
import { WalletAmountField } from '../../../ui/inputs/WalletAmountField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { Segmented } from '../../../ui/menus/Segmented';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { LoanEntry } from './LoanEntry';
import { type DebtFormProps, useDebtForm } from './useDebtForm';

/** Says who owes what, and since when. */
export function DebtForm(props: DebtFormProps) {
  const shared = useSharedStyles();
  // LoanEntry gets this same object, so the entry that is linked there belongs to the one draft
  // and is saved together with the typed fields.
  const form = useDebtForm(props);
  const { draft, change, busy, submit } = form;
  // Spread into the fields for the name and the amount only. The note is multiline, so Enter has
  // to stay a line break there.
  const enter = browserEnter(() => void submit());
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={props.onClose}>
      <Editor
        title={props.debt ? text('Edit debt') : text('Create debt')}
        back
        onClose={props.onClose}
        closeDisabled={busy}
        feedbackKey={form.error}
        saveAction={{
          label: busy ? text('Saving…') : text('Save debt'),
          disabled: busy || !form.ready,
          // The promise is dropped because the outcome is read from the form: an error appears
          // through form.error, and a success closes the sheet.
          onPress: () => void submit(),
        }}
      >
        <View style={shared.form}>
          <TextField
            {...enter}
            label={tr('Person or business')}
            autoCapitalize="none"
            maxLength={80}
            value={draft.counterparty}
            onChangeText={(counterparty) => change({ counterparty })}
            invalid={form.nameFails}
            editable={!busy}
          />
          <Segmented
            label={tr('Debt direction')}
            options={[
              { value: 'receivable', label: tr('They owe me') },
              { value: 'payable', label: tr('I owe them') },
            ]}
            value={draft.direction}
            onChange={(direction) => change({ direction, originEntryId: undefined })}
            disabled={busy}
          />
          <WalletAmountField
            {...enter}
            label={tr('Original amount owed')}
            maxLength={40}
            wallet={props.wallet}
            locale={form.locale}
            value={draft.principal}
            onChangeText={(principal) => change({ principal })}
            note={props.wallet.settings.baseCurrency}
            invalid={form.amountFails}
            editable={!busy}
          />
          <DayField
            label={tr('Debt opening date')}
            value={draft.openedOn}
            onChange={(openedOn) => change({ openedOn })}
            disabled={busy}
          />
          <OptionalDayField
            label={tr('Debt due date')}
            value={draft.dueOn}
            onChange={(dueOn) => change({ dueOn })}
            firstDay={draft.openedOn}
            addLabel={text('Add due date')}
            removeLabel={text('Remove due date')}
            disabled={busy}
          />
          <TextField
            label={tr('Debt note')}
            autoCapitalize="none"
            multiline
            maxLength={1000}
            value={draft.memo}
            onChangeText={(memo) => change({ memo })}
            editable={!busy}
          />
          <LoanEntry key={draft.direction} wallet={props.wallet} form={form} />
        </View>
      </Editor>
    </AccessibleModal>
  );
}
