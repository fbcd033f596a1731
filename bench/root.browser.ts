import { commitWalletState } from '../src/app/commits';
import { boot } from '../src/app/gate/boot';
import { lock } from '../src/app/gate/locking';
import { unlock } from '../src/app/gate/unlocking';
import { unlockedVault } from '../src/app/root';
import { openedVault, PASSPHRASE, saveLunch } from '../src/app/testing/testRoot';
import { householdWallet } from '../src/ledger/testing/household';
import { medianMs } from './median';
import type { Measurement } from './run';

/** What key, storage, ledger and state add up to, in a browser with 10,000 entries. */
export default async function measureRoot(): Promise<Measurement[]> {
  const { root } = await openedVault();
  const filled = householdWallet({ years: 10, entries: 10_000 });
  await commitWalletState(root, ({ settings: { walletId } }) => ({
    wallet: { ...filled, settings: { ...filled.settings, walletId } },
  }));
  const opening = await medianMs(async () => {
    await lock(root);
    await boot(root);
    await unlock(root, PASSPHRASE, false);
    if (!unlockedVault(root)) throw new Error('the vault did not open');
  }, 5);
  const saving = await medianMs(() => saveLunch(root), 20);
  return [
    { name: 'From the start to the open vault, passphrase included', value: opening, unit: 'ms' },
    { name: 'One more expense, from the tap to the new state', value: saving, unit: 'ms' },
  ];
}
