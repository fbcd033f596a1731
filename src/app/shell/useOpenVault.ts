import { createContext, useContext } from 'react';
import type { Wallet } from '../../ledger/types';
import { currentLanguage } from '../../localization/presentation';
import { usePresentationRevision } from '../../ui/display/usePresentationRevision';
import { useStore } from '../../ui/display/useStore';
import type { Root } from '../root';
import type { RootState } from '../rootState';

export const RootContext = createContext<Root | undefined>(undefined);

interface OpenVault {
  /** What the commands of a page are bound to. */
  readonly root: Root;
  /** The active wallet. */
  readonly wallet: Wallet;
  /** Every wallet of the vault, the active one last. */
  readonly wallets: readonly Wallet[];
}

/** The vault behind the gate. Only the shell asks for it: pages get data and callbacks. */
export function useOpenVault(): OpenVault {
  const root = useOwnRoot();
  usePresentationRevision(); // the navigation keeps its pages as they are, also when the language or a format changes
  const { wallet, wallets } = useStore(root.state, openVault);
  return { root, wallet, wallets };
}

/** What the shell shows beside the vault. */
export function useRootState<Selected>(select: (state: RootState) => Selected): Selected {
  return useStore(useOwnRoot().state, select);
}

/** The app's language on this device; until one is chosen, the one that its pages are in. */
export function useAppLanguage(): string {
  return useRootState((state) => state.appLanguage) ?? currentLanguage();
}

function useOwnRoot(): Root {
  const root = useContext(RootContext);
  if (!root) throw new Error('The shell stands outside its root');
  return root;
}

function openVault({ vault }: RootState) {
  if (vault.mode !== 'unlocked') throw new Error('The vault is locked');
  return vault;
}
