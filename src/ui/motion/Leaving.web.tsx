import type { ReactElement } from 'react';

/** In a browser every moving view leaves a copy behind, which fades out by itself. */
export function Leaving({ children }: { readonly children: ReactElement | null }) {
  return children;
}
