import { Text, View } from 'react-native';
import { NAME_LIMITS } from '../../../ledger/names';
import { tr } from '../../../localization/translate';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { TextField } from '../../../ui/controls/TextField';
import { browserEnter } from '../../../ui/interaction/browserEnter';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { CurrencyRow } from './CurrencyRow';
import type { WalletCurrencyForm } from './useWalletCurrencyForm';

export function NewWalletFields({ form }: { readonly form: WalletCurrencyForm }) {
  const shared = useSharedStyles();
  const { busy, reuse } = form;
  return (
    <>
      <TextField
        {...browserEnter(form.submit)}
        label={tr('New wallet name')}
        value={form.name}
        onChangeText={form.setName}
        invalid={form.flawed.name}
        maxLength={NAME_LIMITS.wallet}
        editable={!busy}
        returnKeyType="next"
      />
      <View style={shared.card}>
        <CurrencyRow form={form} />
        <SwitchRow
          label={tr('Reuse category names and colors')}
          on={reuse}
          onChange={form.setReuse}
          disabled={busy}
          last
        />
      </View>
      <Text style={shared.explanation}>
        {reuse
          ? tr('Only category names, colors and display preferences are reused.')
          : tr('A clean wallet with default categories will be created.')}
      </Text>
      <TextField
        {...browserEnter(form.submit)}
        label={tr('Starting balance')}
        placeholder={tr('Enter an amount')}
        value={form.balance}
        onChangeText={form.typeBalance}
        invalid={form.flawed.balance}
        keyboardType="numbers-and-punctuation"
        autoCorrect={false}
        editable={!busy}
        note={tr('Money already in this wallet, not income.')}
      />
      <Text style={shared.explanation}>{tr('Your existing wallet and history will stay unchanged.')}</Text>
    </>
  );
}
