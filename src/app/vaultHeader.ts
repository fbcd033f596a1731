import { saveVaultHeader } from '../vault/deviceItems';
import type { VaultHeader } from '../vault/keys';
import type { Root } from './root';

/** Once it is stored it is in force. A lock in that instant changes nothing about that, so it is no failure. */
export async function storeHeader(root: Root, header: VaultHeader): Promise<void> {
  await saveVaultHeader(header);
  publishHeader(root, header);
}

/** Makes the header that was just stored the one to unlock with, also when the vault was locked meanwhile. */
export function publishHeader(root: Root, header: VaultHeader): void {
  const { vault } = root.state.get();
  if (vault.mode !== 'missing') root.state.set({ vault: { ...vault, header } });
}
