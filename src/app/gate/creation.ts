import { requiredName } from '../../ledger/names';
import type { Wallet } from '../../ledger/types';
import { createEmptyState, normalizeWalletState } from '../../ledger/wallet/create';
import { assertNewCurrency } from '../../localization/currencies';
import { decimalToMinor } from '../../localization/money';
import { text } from '../../localization/translate';
import { NoPassphrasesError } from '../../platform/argon2Contract';
import { errorMessage } from '../../platform/errorMessage';
import type { CreateVaultInput } from '../../screens/gate/setup/setupFields';
import { saveLanguagePreference, saveVaultHeader } from '../../vault/deviceItems';
import { createVaultKeys } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import type { Root } from '../root';
import type { PendingCreation } from '../rootState';
import { canSetUpBiometrics, clearBiometrics } from './biometricState';
import { settingsForVault, showVault, whileOpening } from './opening';

/**
 * Writes a new vault and shows its recovery phrase. Its header is stored only when the phrase is confirmed: an app
 * that stops before that starts again as one without a vault.
 */
export function createVault(root: Root, input: CreateVaultInput): Promise<void> {
  return whileOpening(
    root,
    async () => root.state.set({ vault: { mode: 'missing', creation: await writeNewVault(input) } }),
    (error) =>
      error instanceof NoPassphrasesError ? NO_PASSPHRASES : errorMessage(error, text('Could not create the vault.')),
  );
}

const NO_PASSPHRASES = text('This browser cannot create a vault. Try another browser.');

async function writeNewVault(input: CreateVaultInput): Promise<PendingCreation> {
  const walletName = requiredName(input.walletName, 'wallet');
  assertNewCurrency(input.baseCurrency);
  if (!input.openingBalanceText.trim()) {
    throw new Error('Enter the starting balance. Enter 0 only when the balance is zero.');
  }
  const openingBalance = decimalToMinor(input.openingBalanceText, input.baseCurrency);
  const { header, dataKey, recoveryPhrase } = await createVaultKeys(input.passphrase, [walletName]);
  const createdAt = new Date().toISOString();
  const wallet = newWallet({ ...input, walletName }, openingBalance, createdAt);
  const profile = { id: header.vaultId, provider: 'local', createdAt } as const;
  const activeWalletId = wallet.settings.walletId;
  try {
    await vaultRepository.replace(dataKey, header, {
      profile,
      wallet,
      wallets: [wallet],
      activeWalletId,
      savedAt: createdAt,
    });
    await vaultRepository.finalizeReplacement();
  } catch (error) {
    dataKey.fill(0);
    throw error;
  }
  return { header, profile, wallet, dataKey, recoveryPhrase };
}

function newWallet(input: CreateVaultInput, openingBalance: number, createdAt: string): Wallet {
  const { walletName, baseCurrency, locale, language } = input;
  const empty = createEmptyState({ walletName, baseCurrency, locale, language, createdAt, updatedAt: createdAt });
  const wallet = normalizeWalletState(empty);
  return { ...wallet, openingBalance, settings: { ...wallet.settings, openingBalanceConfirmed: true } };
}

/** The owner has the recovery phrase: the vault becomes this device's vault and opens. */
export async function confirmRecovery(root: Root): Promise<void> {
  const { vault } = root.state.get();
  if (vault.mode !== 'missing' || !vault.creation) return;
  const { recoveryPhrase: _, ...created } = vault.creation;
  await whileOpening(
    root,
    async () => {
      const { header, wallet } = created;
      await clearBiometrics();
      await saveVaultHeader(header);
      const deviceSettings = await settingsForVault(root, header.vaultId);
      const biometricSetupPending = await canSetUpBiometrics();
      const appLanguage = wallet.settings.language;
      void saveLanguagePreference(appLanguage).catch(() => undefined);
      const device = { deviceSettings, appLanguage, biometricSetupPending, backupSetupPending: true };
      showVault(root, { ...created, wallets: [wallet] }, device);
    },
    () => text('Could not finish setup. Keep your saved recovery phrase and try again.'),
  );
}
