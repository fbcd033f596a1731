import { useContext, useState } from 'react';
import { TabShownContext } from '../layout/screenArea';

/** State for typed secrets. They go when another tab is shown, or whoever comes back to the page could read them. */
export function useTypedSecrets<Typed>(nothing: Typed) {
  const [typed, setTyped] = useState(nothing);
  const shown = useContext(TabShownContext);
  if (!shown && typed !== nothing) setTyped(nothing);
  return [typed, setTyped] as const;
}
