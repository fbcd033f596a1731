import { createContext, type ReactElement, useState } from 'react';
import { useReducedMotion } from './reducedMotion';

/** Set around a view that shall leave, which calls it when it has. */
export const LeaveContext = createContext<(() => void) | undefined>(undefined);

interface LeavingProps {
  /** What comes and goes, or nothing. */
  readonly children: ReactElement | null;
}

/**
 * Lets a view leave with its motion. A phone would take it away at once, so what was shown last stays until the view
 * has faded out.
 */
export function Leaving({ children }: LeavingProps) {
  const still = useReducedMotion();
  const [last, setLast] = useState(children);
  const [forget] = useState(() => () => setLast(null));
  if (children && children !== last) setLast(children);
  if (!children && still && last) setLast(null);
  return <LeaveContext value={children ? undefined : forget}>{children ?? (still ? null : last)}</LeaveContext>;
}
