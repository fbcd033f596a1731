/** What the wallets' settings can do with whole wallets. */
import { applyCurrencyPreview, type CurrencyChangePreview } from '../../ledger/wallet/currencyChange';
import { requireWallet } from '../../ledger/wallets';
import { commitWalletState } from '../commits';
import type { Root } from '../root';

/** Gives a wallet another currency or adds a new wallet, as it was reviewed. That wallet is active afterwards. */
export async function changeWalletCurrency(root: Root, preview: CurrencyChangePreview): Promise<void> {
  await commitWalletState(root, (wallet, wallets) => applyCurrencyPreview(wallet, wallets, preview));
}

export async function switchWallet(root: Root, walletId: string): Promise<void> {
  await commitWalletState(root, (_active, wallets) => {
    return { wallet: requireWallet(wallets, walletId), activeWalletId: walletId };
  });
}
