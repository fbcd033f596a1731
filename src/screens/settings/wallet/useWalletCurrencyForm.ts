import { useState } from 'react';
import { nameIssue } from '../../../ledger/names';
import type { Wallet } from '../../../ledger/types';
import {
  type CurrencyChangePreview,
  type CurrencyChangeRequest,
  currencyChangeBlockers,
  previewCurrencyChange,
} from '../../../ledger/wallet/currencyChange';
import { currencyMinorDigits } from '../../../localization/currencies';
import { uiLocale } from '../../../localization/presentation';
import { secureRandomUUID } from '../../../platform/crypto';
import { keypadNumber } from '../../../ui/inputs/keypadNumber';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { openingBalance } from '../../../ui/inputs/openingBalance';
import { useSaving } from '../../../ui/pages/useSaving';

export interface WalletCurrencyProps {
  /** The active wallet. */
  readonly state: Wallet;
  readonly wallets: readonly Wallet[];
  /** Starts with a new wallet instead of the currency of this one. */
  readonly newWallet: boolean;
  readonly onClose: () => void;
  /** Rejects with the sentence that the person reads. */
  readonly onConfirm: (preview: CurrencyChangePreview) => Promise<void>;
}

export type WalletCurrencyForm = ReturnType<typeof useWalletCurrencyForm>;

/** Another currency for this wallet, or a new wallet in any. */
export function useWalletCurrencyForm({ state, wallets, newWallet, onClose, onConfirm }: WalletCurrencyProps) {
  const { baseCurrency, walletName } = state.settings;
  const [isNew, setIsNew] = useState(newWallet);
  const [currency, setCurrency] = useState(baseCurrency);
  const [name, setName] = useState('');
  const [balance, setBalance] = useState('');
  const [reuse, setReuse] = useState(false);
  // Every attempt plans the same wallet.
  const [opened] = useState(() => ({ locale: uiLocale(), destinationId: secureRandomUUID() }));
  const { busy, error, save, clearError, correcting } = useSaving();

  const request = (): CurrencyChangeRequest => {
    if (!isNew) return { currency, name: walletName, newWallet: false };
    if (!balance.trim()) throw new Error('Enter the starting balance. Enter 0 only when the balance is zero.');
    const openingBalanceText = normalizeEntryNumber(balance, opened.locale);
    return { currency, name, reuseCategories: reuse, newWallet: true, openingBalanceText };
  };
  const confirm = async () => {
    const preview = previewCurrencyChange(state, wallets, request(), opened.destinationId);
    if (preview.cleanOnly && reuse) {
      setReuse(false);
      throw new Error('Category names could not be reused safely. Create a clean wallet instead.');
    }
    await onConfirm(preview);
  };
  const ready = !busy && (isNew ? name.trim() !== '' : currency !== baseCurrency);
  return {
    isNew,
    currency,
    name,
    balance,
    reuse,
    busy,
    error,
    /** The fields that the failure is about. */
    flawed: {
      name: error !== '' && nameIssue(name, 'wallet') !== undefined,
      balance: error !== '' && openingBalance({ balance, currency }, opened.locale) === undefined,
    },
    fixed: !isNew && currencyChangeBlockers(state, wallets).length > 0,
    ready,
    setCurrency: correcting(setCurrency),
    setName: correcting(setName),
    setReuse: correcting(setReuse),
    typeBalance: correcting((typed: string) => {
      const decimals = currencyMinorDigits(currency);
      setBalance(keypadNumber({ typed, before: balance, locale: opened.locale, decimals }));
    }),
    beginNewWallet: () => {
      clearError();
      setIsNew(true);
    },
    submit: async () => {
      if (ready && (await save(confirm))) onClose();
    },
  };
}
