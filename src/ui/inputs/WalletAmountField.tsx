import type { ComponentProps } from 'react';
import { walletDigits } from '../../ledger/recordDigits';
import type { Wallet } from '../../ledger/types';
import { amountPlaceholder } from './amountPlaceholder';
import { DecimalField } from './DecimalField';

interface WalletAmountFieldProps extends Omit<ComponentProps<typeof DecimalField>, 'decimals' | 'placeholder'> {
  readonly wallet: Wallet;
}

/** An amount to type in the wallet's own currency. */
export function WalletAmountField({ wallet, locale, ...field }: WalletAmountFieldProps) {
  const decimals = walletDigits(wallet);
  return (
    <DecimalField
      {...field}
      locale={locale}
      decimals={decimals}
      placeholder={amountPlaceholder(wallet.settings.baseCurrency, locale, decimals)}
    />
  );
}
