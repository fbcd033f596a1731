import { RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { text } from '../../localization/translate';
import { CombinedError } from '../../platform/combinedError';
import { disableBiometricUnlock } from '../biometrics';
import { replaceVaultHeader, savePendingVaultReplacement } from '../deviceItems';
import { missingReceipts } from '../files/receiptObjects';
import type { VaultHeader, VaultKeys } from '../keys';
import { markReplacement } from '../replacementMarker';
import { vaultRepository } from '../repository';
import type { OpenVault, SecurityContext } from './context';
import { prepareVaultRekey, type RecoveryReplacement, rekeyCloudState } from './credentialChange';
import { replaceVaultPair } from './pairReplacement';

/** Prepares a new set of keys. Confirming it writes the whole vault again under them and locks it. */
export async function rekeyVault(
  context: SecurityContext,
  passphrase: string,
  newPassphrase: string,
): Promise<RecoveryReplacement> {
  const { replacement } = context;
  const vault = context.unlockedVault();
  if (!vault) throw new Error('Unlock your private wallet first.');
  const { header, dataKey, wallet } = vault;
  const { assertCurrent } = context.session.capture();
  replacement.current?.cancel();
  await context.downloadMissingReceipts();
  const userInputs = [wallet.settings.walletName];
  const prepared = await prepareVaultRekey(
    header,
    dataKey,
    passphrase,
    newPassphrase,
    userInputs,
    assertCurrent,
    async (keys) => {
      const { locked, clean } = await context.appWrites.enqueue(async () => {
        assertCurrent();
        const now = context.unlockedVault();
        if (now?.header !== header || now.dataKey !== dataKey || replacement.current !== prepared) {
          throw new Error('The wallet credentials changed. Start the encryption change again.');
        }
        return replaceKeys(context, now, keys, assertCurrent);
      });
      await locked;
      if (clean) context.publishMessage(REKEYED);
      else context.publishStartup('unavailable');
    },
  );
  replacement.current?.cancel(); // one that was prepared meanwhile
  replacement.current = prepared;
  return prepared;
}

const REKEYED = text('Encryption key changed. Unlock with your new passphrase, then save and check a new backup.');

async function replaceKeys(context: SecurityContext, vault: OpenVault, keys: VaultKeys, assertCurrent: () => void) {
  if (missingReceipts(vault.wallets).size > 0) throw new Error(RECEIPTS_IN_CLOUD);
  await disableBiometricUnlock();
  context.publishBiometricUnlock(false);
  assertCurrent();
  try {
    await replacePair(vault.header, keys, rekeyedSnapshot(vault, keys.header.vaultId));
  } catch (error) {
    if (error instanceof CombinedError) {
      void context.lock();
      context.publishStartup('unavailable');
    }
    throw error;
  }
  context.publishHeader(keys.header);
  const locked = context.lock();
  vault.dataKey.fill(0);
  const clean = await vaultRepository.finalizeReplacement().then(
    () => true,
    () => false,
  );
  return { locked, clean };
}

function replacePair(oldHeader: VaultHeader, { header, dataKey }: VaultKeys, snapshot: VaultSnapshot): Promise<void> {
  return replaceVaultPair({
    mark: () => markReplacement(oldHeader, header),
    replaceDatabase: () => vaultRepository.replace(dataKey, header, snapshot),
    replaceHeader: () => replaceVaultHeader(header),
    clearMarker: () => savePendingVaultReplacement(undefined),
    rollbackDatabase: () => vaultRepository.rollbackReplacement(),
    rollbackHeader: () => replaceVaultHeader(oldHeader),
  });
}

function rekeyedSnapshot({ profile, wallet, wallets }: OpenVault, vaultId: string): VaultSnapshot {
  const active = rekeyedWallet(wallet);
  return {
    profile: { ...profile, id: vaultId },
    wallet: active,
    wallets: wallets.map((each) => (each === wallet ? active : rekeyedWallet(each))),
    activeWalletId: wallet.settings.walletId,
    savedAt: new Date().toISOString(),
  };
}

function rekeyedWallet({ settings, ...records }: Wallet): Wallet {
  return { ...records, settings: { ...settings, cloud: rekeyCloudState(settings.cloud), biometricEnabled: false } };
}
