import { createContext, useContext } from 'react';
import { useStore } from '../../ui/display/useStore';
import type { Shell } from './shell';

export const ShellContext = createContext<Shell | undefined>(undefined);

export function useShell(): Shell {
  const shell = useContext(ShellContext);
  if (!shell) throw new Error('This page stands outside the shell');
  return shell;
}

/** The entry whose details are open, which lists mark. */
export function useShownEntryId(): string | undefined {
  return useStore(useShell().details, ({ open, entry }) => (open ? entry?.id : undefined));
}
