import { isRefusedAccount } from '../../cloud/storage/cloudErrors';
import { forgetSignIn } from '../../cloud/storage/forgetSignIn';
import type { CloudSettings } from '../../ledger/cloudTypes';
import { RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { text } from '../../localization/translate';
import { CombinedError } from '../../platform/combinedError';
import { missingReceipts } from '../../vault/files/receiptObjects';
import type { VaultKeys } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import { prepareVaultRekey, type RecoveryReplacement, rekeyCloudState } from '../../vault/security/credentialChange';
import { clearBiometrics } from '../gate/biometricState';
import { lock } from '../gate/locking';
import { replaceVault } from '../gate/replaceVault';
import { unavailable } from '../gate/unavailable';
import { type Root, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { publishHeader } from '../vaultHeader';
import { downloadMissingReceipts, type UnavailableReceipts } from './cloudReceipts';
import { moveReminderChoices } from './moveReminderChoices';
import { offerReplacement } from './recoveryPhrase';

const RECEIPTS_WITHOUT_SYNC = text(
  'Some receipts are still in the cloud. Turn sync on so they can download, then try again.',
);
const REKEYED = text('Encryption key changed. Unlock with your new passphrase, then save and check a new backup.');

/** Prepares a new set of keys. Confirming it writes the whole vault again under them and locks it. */
export async function rekeyVault(root: Root, passphrase: string, newPassphrase: string): Promise<RecoveryReplacement> {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('Unlock your private wallet first.');
  const { header, dataKey, wallet } = vault;
  const { assertCurrent } = root.session.capture();
  root.replacement?.cancel();
  const lost = await lostReceipts(root, wallet.settings.cloud);
  requireReceipts(unlockedVault(root) ?? vault, lost);
  const userInputs = [wallet.settings.walletName];
  const save = async (keys: VaultKeys) => {
    const { locked, outcome } = await root.appWrites.enqueue(async () => {
      assertCurrent();
      const now = unlockedVault(root);
      if (now?.header !== header || now.dataKey !== dataKey || root.replacement !== offered) {
        throw new Error('The wallet credentials changed. Start the encryption change again.');
      }
      requireReceipts(now, lost);
      return replaceKeys(root, now, keys);
    });
    await locked;
    root.state.set(outcome);
  };
  const prepared = await prepareVaultRekey(header, dataKey, passphrase, newPassphrase, userInputs, assertCurrent, save);
  root.replacement?.cancel(); // one that was prepared meanwhile
  const offered = offerReplacement(root, prepared);
  return offered;
}

/** Under a new key no receipt in the cloud is found again. Brings them here, and answers which no place has any more. */
async function lostReceipts(root: Root, { sync }: CloudSettings): Promise<UnavailableReceipts> {
  if (!sync) return new Map(); // nothing tells whether one is lost
  const lost = await downloadMissingReceipts(root);
  for (const { cause } of lost.values()) if (isRefusedAccount(cause)) throw cause;
  return lost;
}

function requireReceipts({ wallet, wallets }: UnlockedVault, lost: UnavailableReceipts): void {
  const missing = [...missingReceipts(wallets).keys()];
  if (missing.every((digest) => lost.has(digest))) return;
  throw new Error(wallet.settings.cloud.sync ? RECEIPTS_IN_CLOUD : RECEIPTS_WITHOUT_SYNC);
}

async function replaceKeys(root: Root, vault: UnlockedVault, keys: VaultKeys) {
  const { google } = vault.wallet.settings.cloud;
  try {
    await replaceVault(vault.header, keys, rekeyedSnapshot(vault, keys.header.vaultId));
  } catch (error) {
    if (error instanceof CombinedError) {
      void lock(root);
      root.state.set(unavailable(error));
    }
    throw error;
  }
  const locked = lock(root); // first, or the open vault would be another one, for which no reminders are on
  publishHeader(root, keys.header);
  if (google) forgetSignIn(google);
  vault.dataKey.fill(0);
  const outcome = await vaultRepository.finalizeReplacement().then(() => ({ news: REKEYED }), unavailable);
  await clearBiometrics(); // only now, because a refused change leaves everything as it was
  root.state.set({ biometricEnabled: false });
  await moveReminderChoices(root, vault.header.vaultId, keys.header.vaultId).catch((error: unknown) => {
    console.error('Could not keep the reminders of the vault', error);
  });
  return { locked, outcome };
}

function rekeyedSnapshot({ profile, wallet, wallets }: UnlockedVault, vaultId: string): VaultSnapshot {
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
