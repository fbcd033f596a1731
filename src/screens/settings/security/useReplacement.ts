import { useEffect, useRef, useState } from 'react';
import type { RecoveryReplacement } from '../../../vault/security/credentialChange';

/**
 * The new recovery phrase that is shown. An abandoned one never stays usable: it is given up when its page goes, and at
 * once when it arrives after that.
 */
export function useReplacement() {
  const [replacement, setReplacement] = useState<RecoveryReplacement>();
  const page = useRef<{ gone: boolean; held: RecoveryReplacement | undefined }>({ gone: false, held: undefined });
  useEffect(() => {
    const { current } = page;
    current.gone = false;
    return () => {
      current.gone = true;
      current.held?.cancel();
    };
  }, []);
  const hold = (next: RecoveryReplacement | undefined) => {
    page.current.held?.cancel();
    page.current.held = next;
    if (page.current.gone) next?.cancel();
    else setReplacement(next);
  };
  return { replacement, hold, drop: () => hold(undefined) };
}
