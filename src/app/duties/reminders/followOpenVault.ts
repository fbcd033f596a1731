import { watchAppState } from '../../../platform/appState';
import { type Root, unlockedVault } from '../../root';

interface Followed {
  /** What is followed, as a text that can be compared; nothing while the vault is locked. */
  readonly select: () => string | undefined;
  readonly react: (selected: string | undefined) => void;
  /** The person is back at an open vault. */
  readonly onReturn: () => void;
}

/** Follows something of the open vault, and the person who comes back to it. */
export function followOpenVault(root: Root, { select, react, onReturn }: Followed): () => void {
  const stopState = root.state.follow(select, react);
  const stopPresence = watchAppState((presence) => {
    if (presence === 'active' && unlockedVault(root)) onReturn();
  });
  return () => {
    stopState();
    stopPresence();
  };
}
