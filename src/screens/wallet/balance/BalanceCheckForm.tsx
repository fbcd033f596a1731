import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type ReconciliationPreview, reconciliationPreview } from '../../../ledger/balanceCheck';
import { recordedBalanceAtDate } from '../../../ledger/balances';
import type { DateKey } from '../../../ledger/types';
import { assertWalletContext } from '../../../ledger/walletContext';
import { formatCurrency } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { useToday } from '../../../ui/dates/useToday';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import { space, type } from '../../../ui/layout/tokens';
import { useSaving } from '../../../ui/pages/useSaving';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BalanceForm } from './BalanceForm';
import type { BalanceFormProps } from './balanceSection';

interface BalanceCheckFormProps extends BalanceFormProps {
  readonly onSave: (amountText: string, date: DateKey) => Promise<void>;
  readonly onSaved: () => void;
}

/** Compares the balance that somebody found on a day with the recorded one. */
export function BalanceCheckForm({ state, opened, onSave, onSaved, onBusyChange, onClose }: BalanceCheckFormProps) {
  const today = useToday();
  const [date, setDate] = useState(today);
  const [typed, setTyped] = useState<string>();
  const { busy, error, correcting, save } = useSaving({
    fallback: text('The balance check could not be saved. Try again.'),
    onBusyChange,
  });
  // Until an amount is typed the field follows the day, or another day alone would look like a difference.
  const amountText = typed ?? typedAmount(state, recordedBalanceAtDate(state, date), opened.locale);
  const preview = previewOf(() =>
    reconciliationPreview(state, normalizeEntryNumber(amountText, opened.locale), date, today),
  );
  const difference = typeof preview === 'string' ? undefined : preview.difference;
  const submit = async () => {
    const saved = await save(async () => {
      assertWalletContext(state, opened.context);
      await onSave(normalizeEntryNumber(amountText, opened.locale), date);
    });
    if (saved) onSaved();
  };
  const currency = opened.context.baseCurrency;
  return (
    <BalanceForm
      label={tr('Balance you verified ({currency})', undefined, { currency })}
      fieldLabel={tr('Verified balance')}
      currency={currency}
      typed={amountText}
      onType={correcting(setTyped)}
      busy={busy}
      error={typeof preview === 'string' ? preview : error}
      amountFails={typeof preview === 'string' && date <= today}
      submitLabel={difference === 0 ? text('Confirm balance matches') : text('Save balance correction')}
      submitDisabled={difference === undefined}
      onSubmit={() => void submit()}
      onCancel={onClose}
    >
      <DateStrip surface="balance-check" selectedDate={date} onChange={correcting(setDate)} disabled={busy} />
      {typeof preview === 'string' ? null : <Comparison {...preview} />}
    </BalanceForm>
  );
}

/** Or why there is none, as English source text. */
function previewOf(compare: () => ReconciliationPreview): ReconciliationPreview | string {
  try {
    return compare();
  } catch (error) {
    return errorMessage(error, text('Check the amount and date.'));
  }
}

function Comparison({ recorded, difference }: ReconciliationPreview) {
  const shared = useSharedStyles();
  const styles = useStyles();
  return (
    <View aria-live="polite" style={styles.comparison}>
      <Text style={styles.recorded}>
        {tr('Recorded through this date: {amount}', undefined, { amount: formatCurrency(recorded) })}
      </Text>
      <Text style={shared.explanation}>
        {difference === 0
          ? tr('The balances match. No correction will be added.')
          : tr('Correction: {amount}. Starting balance and existing entries stay unchanged.', undefined, {
              amount: formatCurrency(difference, true),
            })}
      </Text>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    comparison: { gap: space.xs },
    recorded: { color: colors.ink, ...type.strong },
  }),
);
