import { useState } from 'react';
import { currencyDisplayName } from '../../../localization/currencies';
import { languageDirection } from '../../../localization/languages';
import { currentLanguage } from '../../../localization/presentation';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { CurrencyPickerModal } from '../../../ui/inputs/CurrencyPickerModal';
import type { WalletCurrencyForm } from './useWalletCurrencyForm';

interface CurrencyRowProps {
  readonly form: WalletCurrencyForm;
  readonly last?: boolean;
}

/** The chosen currency, which leads to the others. */
export function CurrencyRow({ form, last = false }: CurrencyRowProps) {
  const { currency, setCurrency, busy } = form;
  const [choosing, setChoosing] = useState(false);
  const language = currentLanguage();
  return (
    <>
      <SettingsRow
        icon="cash-outline"
        label={tr('Wallet currency')}
        value={nameAndCode(currency)}
        disabled={busy}
        last={last}
        onPress={() => setChoosing(true)}
      />
      <CurrencyPickerModal
        visible={choosing}
        title={text('Wallet currency')}
        locale={language}
        direction={languageDirection(language)}
        selected={currency}
        onSelect={setCurrency}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

/** Such as "Swiss Franc (CHF)". */
export function nameAndCode(currency: string): string {
  return `${currencyDisplayName(currency, currentLanguage())} (${currency})`;
}
