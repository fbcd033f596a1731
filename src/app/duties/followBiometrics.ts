import { watchAppState } from '../../platform/appState';
import { refreshBiometrics } from '../gate/biometricState';
import { type Root, vaultIdOf } from '../root';

/** Keeps what the gate and the settings know of biometric unlock current, as long as the device has a vault. */
export function followBiometrics(root: Root): () => void {
  const refresh = () => void refreshBiometrics(root);
  const stopState = root.state.follow(() => vaultIdOf(root), refresh);
  const stopPresence = watchAppState((presence) => {
    if (presence === 'active') refresh();
  });
  return () => {
    stopState();
    stopPresence();
  };
}
