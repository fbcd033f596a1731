import { render } from '@testing-library/react-native';
import { TEST_TIME, testWallet } from '../../ledger/testing/records';
import type { Wallet } from '../../ledger/types';
import { createRoot, type Root } from '../root';
import type { RootState, UnlockedVault } from '../rootState';
import UnlockedApp from '../UnlockedApp';

/** Draws the whole app with an open vault of one wallet. */
export async function openApp(
  wallet: Wallet = testWallet(),
  appLanguage = 'en',
  before: Partial<RootState> = {},
): Promise<Root> {
  const root = createRoot();
  const profile: UnlockedVault['profile'] = { id: 'device', provider: 'local', createdAt: TEST_TIME };
  const header = { vaultId: 'vault' } as UnlockedVault['header'];
  const vault: Partial<UnlockedVault> = { mode: 'unlocked', header, profile, wallet, wallets: [wallet] };
  root.state.set({ vault: vault as UnlockedVault, appLanguage, ...before });
  await render(<UnlockedApp root={root} />);
  return root;
}
