import { createContext, useContext } from 'react';
import type { Shell } from './shell';

export const ShellContext = createContext<Shell | undefined>(undefined);

export function useShell(): Shell {
  const shell = useContext(ShellContext);
  if (!shell) throw new Error('This page stands outside the shell.');
  return shell;
}
