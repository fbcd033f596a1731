import { commitWalletChange } from '../ledger/commit';
import type { WalletUpdater } from '../ledger/requests';
import type { VaultSnapshot, Wallet } from '../ledger/types';
import { normalizeWalletState } from '../ledger/wallet/create';
import { saveDeviceSettings } from '../vault/deviceItems';
import type { DeviceSettings } from '../vault/deviceSettings';
import { vaultRepository } from '../vault/repository';
import { type Root, unlockedVault } from './root';

/** The only way a wallet of the unlocked vault changes. The target is the wallet that is active at the call. */
export function commitWalletState(root: Root, update: WalletUpdater): Promise<void> {
  const { assertCurrent } = root.session.capture();
  return commitWalletChange(
    {
      writes: root.appWrites,
      targetId: unlockedVault(root)?.wallet.settings.walletId ?? '',
      assertCurrent,
      getWallets: () => unlockedVault(root)?.wallets ?? [],
      getActiveWalletId: () => unlockedVault(root)?.wallet.settings.walletId ?? '',
      persist: (active, wallets) => persist(root, active, wallets),
      publish: (active, wallets) => publish(root, active, wallets),
    },
    update,
  );
}

async function persist(root: Root, active: Wallet, wallets: readonly Wallet[]): Promise<void> {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('Unlock the wallet before saving changes.');
  await vaultRepository.save(vault.dataKey, vault.header, {
    profile: vault.profile,
    wallet: active,
    wallets,
    activeWalletId: active.settings.walletId,
    savedAt: new Date().toISOString(),
  });
}

function publish(root: Root, active: Wallet, wallets: readonly Wallet[]): void {
  const vault = unlockedVault(root);
  if (vault) root.state.set({ vault: { ...vault, wallet: active, wallets: activeLast(wallets, active) } });
}

function activeLast(wallets: readonly Wallet[], active: Wallet): readonly Wallet[] {
  return [...wallets.filter((wallet) => wallet.settings.walletId !== active.settings.walletId), active];
}

/** The wallets of a loaded or restored snapshot in today's shape, the active one last. */
export function openSnapshot(snapshot: VaultSnapshot): { wallet: Wallet; wallets: readonly Wallet[] } {
  const stored = snapshot.wallets?.length ? snapshot.wallets : [snapshot.wallet];
  const wallets = stored.map(normalizeWalletState);
  const byId = (id: string | undefined) => wallets.find((wallet) => wallet.settings.walletId === id);
  const wallet = byId(snapshot.activeWalletId) ?? byId(snapshot.wallet.settings.walletId) ?? (wallets[0] as Wallet);
  return { wallet, wallets: activeLast(wallets, wallet) };
}

/** Changes the settings of this device; a record in the patch replaces the stored one whole. */
export function updateDeviceSettings(root: Root, patch: Partial<DeviceSettings>): Promise<void> {
  const { assertCurrent } = root.session.capture();
  return root.appWrites.enqueue(async () => {
    assertCurrent();
    const { deviceSettings, vault } = root.state.get();
    if (!deviceSettings || vault.mode === 'missing') throw new Error('Unlock the wallet first.');
    const next = { ...deviceSettings, ...patch };
    await saveDeviceSettings(next);
    root.state.set({ deviceSettings: next });
    assertCurrent();
  });
}
