import type { TransactionInput } from '../../ledger/requests';
import { captureWalletContext } from '../../ledger/walletContext';
import { saveTransaction } from '../commands/entries';
import { boot } from '../gate/boot';
import { confirmRecovery, createVault } from '../gate/creation';
import { createRoot, type Root, unlockedVault } from '../root';

export const PASSPHRASE = 'seven quiet herons cross the bay';

export const NEW_VAULT = {
  walletName: 'Everyday',
  baseCurrency: 'EUR',
  locale: 'en-IE',
  language: 'en',
  passphrase: PASSPHRASE,
  openingBalanceText: '100',
};

/** The app as it is after its start, without its screens. */
export async function startedRoot(): Promise<Root> {
  const root = createRoot();
  await boot(root);
  return root;
}

/** A new vault, open, and its recovery phrase. */
export async function openedVault(): Promise<{ root: Root; words: string }> {
  const root = await startedRoot();
  await createVault(root, NEW_VAULT);
  const { vault } = root.state.get();
  const words = (vault.mode === 'missing' && vault.creation?.recoveryPhrase) || '';
  await confirmRecovery(root);
  return { root, words };
}

/** Records an expense of 12.50 EUR the way a screen does. */
export function saveLunch(root: Root, fields: Partial<TransactionInput> = {}): Promise<unknown> {
  return saveTransaction(root, { ...lunch(root), ...fields });
}

function lunch(root: Root): TransactionInput {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('locked');
  return {
    walletContext: captureWalletContext(vault.wallet),
    status: 'posted',
    name: 'Lunch',
    amount: 12.5,
    amountText: '12.50',
    currency: 'EUR',
    exchangeRate: 1,
    rateText: '1',
    exchangeRateSource: 'base',
    type: 'expense',
    action: 'spent',
    category: 'Eating out',
    date: '2026-12-31',
  };
}
