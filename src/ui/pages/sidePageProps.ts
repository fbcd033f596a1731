import type { ReactNode } from 'react';

export interface SidePageProps {
  readonly visible: boolean;
  /** Beside the content, where the browser's window has room for it. */
  readonly beside: boolean;
  readonly onRequestClose: () => void;
  /** For now, `onRequestClose` leads a step back inside the page, which stays. */
  readonly stepsBack?: boolean;
  readonly children: ReactNode;
}
