import { WalletReportingRangeError } from '../ledger/balances';
import { text } from '../localization/translate';
import { saveDeviceSettings } from '../vault/deviceItems';
import { resolveDeviceSettings } from '../vault/deviceSettings';
import { type DataKey, unlockWithPassphrase, unlockWithRecovery, type VaultHeader } from '../vault/keys';
import { vaultRepository } from '../vault/repository';
import type { SessionCapture } from '../vault/session';
import { openSnapshot } from './commits';
import { configureWalletPresentation } from './presentation';
import type { Root } from './root';

/** Opens the stored vault with its passphrase, or with its recovery phrase. A lock that comes first wins. */
export async function unlock(root: Root, secret: string, useRecovery: boolean): Promise<void> {
  const { vault } = root.state.get();
  if (vault.mode !== 'locked' || root.opening) return;
  root.opening = true;
  root.state.set({ busy: true, error: '' });
  const capture = root.session.capture();
  let accepted = false;
  try {
    await assertDatabaseClosed(root);
    capture.assertCurrent();
    const key = await (useRecovery ? unlockWithRecovery : unlockWithPassphrase)(vault.header, secret);
    capture.assertCurrent();
    accepted = true;
    await openAuthenticatedSession(root, vault.header, key, capture);
  } catch (error) {
    if (capture.isCurrent()) root.state.set({ error: unlockMessage(root, error, accepted) });
  } finally {
    root.opening = false;
    if (capture.isCurrent()) root.state.set({ busy: false });
  }
}

/** A lock closes the database behind it; nothing is opened before that has worked. */
async function assertDatabaseClosed(root: Root): Promise<void> {
  await root.closingDatabase;
  if (root.closeFailed) throw new Error('Restart Quonda before unlocking.');
}

function unlockMessage(root: Root, error: unknown, accepted: boolean): string {
  if (root.closeFailed) return text('Restart Quonda before unlocking.');
  if (error instanceof WalletReportingRangeError) return error.message;
  if (accepted) {
    return text(
      'Your credentials were accepted, but Quonda could not open or update the wallet. Try unlocking again. If this continues, restart your device. Keep Quonda installed to preserve its local files.',
    );
  }
  return text('Could not unlock. Check the passphrase or recovery phrase.');
}

/** What every unlock ends with. The key is kept only after every check has passed. */
async function openAuthenticatedSession(
  root: Root,
  header: VaultHeader,
  dataKey: DataKey,
  capture: SessionCapture,
): Promise<void> {
  const snapshot = await vaultRepository.load(dataKey, header);
  capture.assertCurrent();
  if (!snapshot) throw new Error('The encrypted wallet has no data.');
  const { wallet, wallets } = openSnapshot(snapshot);
  const deviceSettings = resolveDeviceSettings(root.state.get().deviceSettings, header.vaultId, wallets);
  await saveDeviceSettings(deviceSettings);
  capture.assertCurrent();
  root.lastActivityAt = Date.now();
  root.backgroundAt = undefined;
  root.state.set({ deviceSettings });
  configureWalletPresentation(root, wallet);
  root.state.set({ vault: { mode: 'unlocked', header, profile: snapshot.profile, dataKey, wallet, wallets } });
}
