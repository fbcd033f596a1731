import { saveEntry } from '../../src/ledger/entries/entryChanges';
import { householdWallet } from '../../src/ledger/testing/household';
import { testInput } from '../../src/ledger/testing/records';
import { testSnapshot } from '../../src/ledger/testing/TestVault';
import type { VaultSnapshot } from '../../src/ledger/types';
import { normalizeWalletState } from '../../src/ledger/wallet/create';
import { applyWalletChange } from '../../src/ledger/walletChange';
import { secureRandomBytes } from '../../src/platform/crypto';
import type { DataKey, VaultHeader } from '../../src/vault/keys';
import { vaultRepository } from '../../src/vault/repository';
import { acquireTab } from '../../src/vault/tabAccess';
import { median } from '../median';
import type { Measurement } from '../run';

const OPENINGS = 7;
const SAVES = 40;

/** What a person with 10,000 entries waits for at an unlock and at each save, from the tap to the disk. */
export async function measureStoredVault(
  store: string,
  limits: { readonly open: number; readonly save: number },
): Promise<Measurement[]> {
  const dataKey = secureRandomBytes(32) as DataKey;
  const header = { vaultId: 'vault-of-the-measurements' } as VaultHeader;
  await acquireTab();
  let wallet = householdWallet({ years: 10, entries: 10_000 });
  await vaultRepository.replace(dataKey, header, testSnapshot(wallet));
  await vaultRepository.finalizeReplacement();

  const { walletId } = wallet.settings;
  const openings: number[] = [];
  for (let count = 0; count < OPENINGS; count += 1) {
    await vaultRepository.close();
    const start = performance.now();
    const snapshot = (await vaultRepository.load(dataKey, header)) as VaultSnapshot;
    wallet = normalizeWalletState(snapshot.wallet);
    openings.push(performance.now() - start);
  }

  const saves: number[] = [];
  for (let count = 0; count <= SAVES; count += 1) {
    const start = performance.now();
    const { next } = applyWalletChange({ wallet, wallets: [wallet] }, walletId, saveEntry(testInput(wallet)));
    await vaultRepository.save(dataKey, header, testSnapshot(next.wallet));
    wallet = next.wallet;
    saves.push(performance.now() - start);
  }
  const [firstSave = Number.NaN, ...laterSaves] = saves;
  return [
    { name: `Opening 10,000 entries, ${store}`, value: median(openings), unit: 'ms', limit: limits.open },
    { name: `Saving the first entry after it, ${store}`, value: firstSave, unit: 'ms' },
    { name: `Saving one more entry, ${store}`, value: median(laterSaves), unit: 'ms', limit: limits.save },
  ];
}
