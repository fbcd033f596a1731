import type { ReactNode } from 'react';

/** The layer of passing notices. They are drawn within the screen that shows them. */
export function TopLayer({ children }: { readonly children: ReactNode }) {
  return children;
}
