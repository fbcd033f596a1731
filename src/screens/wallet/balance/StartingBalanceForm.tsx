import { useState } from 'react';
import { walletDigits } from '../../../ledger/recordDigits';
import type { Minor } from '../../../ledger/types';
import { assertWalletContext } from '../../../ledger/walletContext';
import { decimalToMinor } from '../../../localization/money';
import { text, tr } from '../../../localization/translate';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import { useSaving } from '../../../ui/pages/useSaving';
import { BalanceForm } from './BalanceForm';
import type { BalanceFormProps } from './balanceSection';

interface StartingBalanceFormProps extends BalanceFormProps {
  readonly onSave: (openingBalance: Minor) => Promise<void>;
}

export function StartingBalanceForm({ state, opened, onSave, onBusyChange, onClose }: StartingBalanceFormProps) {
  const [typed, setTyped] = useState(() => typedAmount(state, state.openingBalance, opened.locale));
  const { busy, error, amountFails, correcting, save } = useSaving({
    fallback: text('Could not save your starting balance. Try again.'),
    onBusyChange,
  });
  const { baseCurrency } = opened.context;
  const submit = async () => {
    const saved = await save(async () => {
      assertWalletContext(state, opened.context);
      const plain = normalizeEntryNumber(typed, opened.locale);
      await onSave(decimalToMinor(plain, baseCurrency, 'typed', walletDigits(state)));
    });
    if (saved) onClose();
  };
  return (
    <BalanceForm
      label={tr('Starting balance')}
      fieldLabel={tr('Starting balance')}
      currency={baseCurrency}
      typed={typed}
      onType={correcting(setTyped)}
      busy={busy}
      error={error}
      amountFails={amountFails}
      submitLabel={text('Save starting balance')}
      onSubmit={() => void submit()}
      onCancel={onClose}
    />
  );
}
