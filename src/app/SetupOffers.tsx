import { BackupSetupScreen } from '../screens/gate/offers/BackupSetupScreen';
import { BiometricSetupScreen } from '../screens/gate/offers/BiometricSetupScreen';
import { useStore } from '../ui/display/useStore';
import { saveBackupFile } from './commands/backups';
import { enableSetupBiometrics } from './commands/biometricUnlock';
import { activeCloud } from './commands/cloudAccess';
import { backUpToCloud } from './commands/cloudBackups';
import { connectGoogle } from './commands/cloudConnections';
import type { Root } from './root';

interface OfferProps {
  readonly root: Root;
}

/** What is offered once, between the gate and the wallet. */
export function BiometricOffer({ root }: OfferProps) {
  const biometric = useStore(root.state, (state) => state.biometric);
  return (
    <BiometricSetupScreen
      biometric={biometric}
      onEnable={() => enableSetupBiometrics(root)}
      onFinish={() => root.state.set({ biometricSetupPending: false })}
    />
  );
}

export function BackupOffer({ root }: OfferProps) {
  const { status } = useStore(root.backupState);
  const state = useStore(root.fileBackup.state);
  const connected = useStore(root.state, () => activeCloud(root).google !== undefined);
  return (
    <BackupSetupScreen
      backupCurrent={status === 'current'}
      cloud={{
        connected,
        onGoogleConnected: (connection) => connectGoogle(root, connection),
        onGoogleBackup: () => backUpToCloud(root, 'google'),
      }}
      fileBackup={{ state, start: () => void saveBackupFile(root) }}
      onFinish={() => {
        root.fileBackup.forgetOutcome();
        root.state.set({ backupSetupPending: false });
      }}
    />
  );
}
