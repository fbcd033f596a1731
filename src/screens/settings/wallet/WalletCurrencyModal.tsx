import { Text, View } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { AccessibleModal } from '../../../ui/pages/AccessibleModal';
import { Editor } from '../../../ui/pages/Editor';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { CurrencyRow } from './CurrencyRow';
import { FixedCurrency } from './FixedCurrency';
import { NewWalletFields } from './NewWalletFields';
import { useWalletCurrencyForm, type WalletCurrencyForm, type WalletCurrencyProps } from './useWalletCurrencyForm';

/** Changes the currency of a wallet without a history, or makes a new wallet. */
export function WalletCurrencyModal(props: WalletCurrencyProps) {
  const shared = useSharedStyles();
  const form = useWalletCurrencyForm(props);
  const { isNew, fixed, busy } = form;
  const close = () => {
    if (!busy) props.onClose();
  };
  return (
    <AccessibleModal visible presentationStyle="pageSheet" animationType="slide" onRequestClose={close}>
      <Editor
        title={isNew ? text('Create wallet') : text('Wallet currency')}
        onClose={close}
        closeDisabled={busy}
        feedbackKey={form.error}
        saveAction={fixed ? undefined : saveActionOf(form)}
      >
        <View style={shared.form}>
          {fixed ? (
            <FixedCurrency currency={form.currency} onNewWallet={form.beginNewWallet} />
          ) : isNew ? (
            <NewWalletFields form={form} />
          ) : (
            <OtherCurrency form={form} />
          )}
        </View>
      </Editor>
    </AccessibleModal>
  );
}

function saveActionOf({ isNew, busy, ready, submit }: WalletCurrencyForm) {
  const label = isNew ? text('Create wallet') : text('Change currency');
  return { label: busy ? text('Saving…') : label, disabled: !ready, onPress: () => void submit() };
}

function OtherCurrency({ form }: { readonly form: WalletCurrencyForm }) {
  const shared = useSharedStyles();
  return (
    <>
      <View style={shared.card}>
        <CurrencyRow form={form} last />
      </View>
      <Text style={shared.explanation}>{tr('This wallet has no financial history. You can choose its currency.')}</Text>
    </>
  );
}
