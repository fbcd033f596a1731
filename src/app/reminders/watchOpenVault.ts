import { watchAppState } from '../../platform/appState';
import { type Root, unlockedVault } from '../root';

/** Calls `look` now and after every change of the root's state, and `onReturn` when the person is back at an open vault. */
export function watchOpenVault(root: Root, look: () => void, onReturn: () => void): () => void {
  look();
  const stopState = root.state.subscribe(look);
  const stopPresence = watchAppState((presence) => {
    if (presence === 'active' && unlockedVault(root)) onReturn();
  });
  return () => {
    stopState();
    stopPresence();
  };
}
