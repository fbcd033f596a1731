import { StyleSheet, Text, View } from 'react-native';
import { walletDigits } from '../../../ledger/recordDigits';
import { listed, tr } from '../../../localization/translate';
import { Row, RowText } from '../../../ui/controls/Row';
import { useFieldStyles } from '../../../ui/controls/TextField';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { amountPlaceholder } from '../../../ui/inputs/amountPlaceholder';
import { heading } from '../../../ui/interaction/heading';
import { spoken } from '../../../ui/interaction/spoken';
import { iconSize, space } from '../../../ui/layout/tokens';
import { Chip } from '../../../ui/menus/Chip';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { changeReceivedAmount } from '../draft/draftChanges';
import { destinationCurrency, destinationWallet, entryCurrency, otherWallets } from '../draft/draftMeaning';
import type { EntryForm } from '../useEntryForm';
import { NumberField } from './NumberField';
import { useFieldPart } from './useFieldPart';

interface TransferFieldProps {
  readonly form: EntryForm;
  readonly onOpenWalletSettings: (() => void) | undefined;
}

/** The other side of a transfer: the wallet, what arrives there, and what the way costs. */
export function TransferField({ form, onOpenWalletSettings }: TransferFieldProps) {
  const { context } = form;
  return (
    <>
      <OtherWallet form={form} onOpenWalletSettings={onOpenWalletSettings} />
      <ReceivedAmount form={form} />
      {context.edited ? null : <Fee form={form} />}
    </>
  );
}

function OtherWallet({ form, onOpenWalletSettings }: TransferFieldProps) {
  const { draft, context, saving, change } = form;
  const field = useFieldStyles();
  const part = useFieldPart(form, 'destination');
  // A transfer that is written down stays between its wallets.
  const wallets = otherWallets(context).filter(
    ({ settings }) => !context.edited || settings.walletId === draft.destinationWalletId,
  );
  return (
    <View style={field.field}>
      <Text ref={part} {...heading(2)} style={[field.label, form.isFlawed('destination') && field.error]}>
        {context.edited ? tr('Other wallet') : tr('Move to')}
      </Text>
      {wallets.length > 0 ? (
        <View style={styles.wallets}>
          {wallets.map(({ settings: { walletId, walletName, baseCurrency } }) => (
            <Chip
              key={walletId}
              label={listed(walletName, baseCurrency)}
              selected={walletId === draft.destinationWalletId}
              disabled={saving || context.edited !== undefined}
              onPress={() => change({ destinationWalletId: walletId })}
            />
          ))}
        </View>
      ) : (
        <MissingWallet disabled={saving} onOpenWalletSettings={onOpenWalletSettings} />
      )}
    </View>
  );
}

interface MissingWalletProps extends Pick<TransferFieldProps, 'onOpenWalletSettings'> {
  readonly disabled: boolean;
}

function MissingWallet({ disabled, onOpenWalletSettings }: MissingWalletProps) {
  const shared = useSharedStyles();
  const { muted } = useThemeColors();
  return (
    <View style={shared.card}>
      <Row icon="information-circle-outline" iconColor={muted} last={!onOpenWalletSettings}>
        <RowText
          label={tr('A transfer needs two wallets')}
          value={tr('Choose another wallet to receive this money.')}
        />
      </Row>
      {onOpenWalletSettings ? (
        <Row icon="wallet-outline" last disabled={disabled} onPress={onOpenWalletSettings}>
          <RowText label={tr('Manage Wallets in Settings')} />
          <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={muted} />
        </Row>
      ) : null}
    </View>
  );
}

function ReceivedAmount({ form }: { readonly form: EntryForm }) {
  const { draft, context, change } = form;
  const { wallet, locale } = context;
  const receiver = destinationWallet(draft, context);
  const currency = destinationCurrency(draft, context) ?? entryCurrency(draft, context);
  const decimals = walletDigits(receiver ?? wallet, currency);
  const label = context.edited ? tr('Amount') : tr('Amount received after fees');
  const aside =
    receiver &&
    tr('in {wallet} ({currency})', undefined, {
      wallet: { kind: 'user', value: receiver.settings.walletName },
      currency,
    });
  return (
    <NumberField
      form={form}
      field="destinationAmount"
      label={label}
      aside={aside}
      accessibilityLabel={
        // Edited in the wallet that received it, the other amount is what was sent.
        context.edited?.type === 'income' ? spoken(label, aside) : tr('Amount received in destination wallet')
      }
      decimals={decimals}
      placeholder={amountPlaceholder(currency, locale, decimals)}
      value={draft.destinationAmountText}
      onChangeText={(amount) => change(changeReceivedAmount(amount))}
    />
  );
}

function Fee({ form }: { readonly form: EntryForm }) {
  const { draft, context, change } = form;
  const currency = entryCurrency(draft, context);
  const decimals = walletDigits(context.wallet, currency);
  return (
    <NumberField
      form={form}
      field="transferFee"
      label={tr('Transfer fee')}
      aside={tr('(optional)')}
      decimals={decimals}
      placeholder={amountPlaceholder(currency, context.locale, decimals)}
      value={draft.transferFeeText}
      onChangeText={(transferFeeText) => change({ transferFeeText })}
    />
  );
}

const styles = StyleSheet.create({ wallets: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm } });
