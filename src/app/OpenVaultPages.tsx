import { type ComponentType, useEffect, useState } from 'react';
import { LaunchScreen } from '../screens/gate/LaunchScreen';
import { StorageRecoveryScreen } from '../screens/gate/StorageRecoveryScreen';
import type { Root } from './root';

interface PagesProps {
  readonly root: Root;
}

let loaded: ComponentType<PagesProps> | undefined;

/** The pages of an open vault are most of the app; the gate does not wait for them. */
export async function loadOpenVaultPages(): Promise<ComponentType<PagesProps>> {
  loaded ??= (await import('./UnlockedApp')).default;
  return loaded;
}

/**
 * Shows the pages of an open vault, at once when they are loaded. React's own `lazy` would show its fallback for a third
 * of a second even then, and remember a load that failed.
 */
export function OpenVaultPages({ root }: PagesProps) {
  const [{ Pages, failed }, setPages] = useState(() => ({ Pages: loaded, failed: false }));
  const waiting = !Pages && !failed;
  useEffect(() => {
    if (!waiting) return;
    loadOpenVaultPages().then(
      (Pages) => setPages({ Pages, failed: false }),
      () => setPages({ Pages: undefined, failed: true }),
    );
  }, [waiting]);

  if (Pages) return <Pages root={root} />;
  const retry = () => setPages({ Pages: undefined, failed: false });
  return failed ? <StorageRecoveryScreen accessIssue="missing-pages" onRetry={retry} /> : <LaunchScreen />;
}
