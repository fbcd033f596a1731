import { RECEIPTS_IN_CLOUD } from '../ledger/entries/receipts';
import { missingReceipts } from '../vault/files/receiptObjects';
import { type SecurityCommands, securityCommands } from '../vault/security/commands';
import { finishLocalDeletion } from './deletion';
import { lock } from './locking';
import { type Root, unlockedVault } from './root';

/** What the security settings can do, bound to the root. */
export function rootSecurity(root: Root): SecurityCommands {
  const { state, session, appWrites, replacement } = root;
  return securityCommands({
    session,
    appWrites,
    replacement,
    unlockedVault: () => unlockedVault(root),
    lock: () => lock(root),
    publishHeader(header) {
      const { vault } = state.get();
      if (vault.mode !== 'missing') state.set({ vault: { ...vault, header } });
    },
    publishBiometricUnlock: (biometricEnabled) => state.set({ biometricEnabled }),
    publishMessage: (error) => state.set({ error }),
    publishStartup: (phase) => state.set({ startup: { phase } }),
    forgetVault: () => state.set({ vault: { mode: 'missing' } }),
    downloadMissingReceipts: async () => {
      if (missingReceipts(unlockedVault(root)?.wallets ?? []).size > 0) throw new Error(RECEIPTS_IN_CLOUD);
    },
    finishLocalDeletion,
  });
}
