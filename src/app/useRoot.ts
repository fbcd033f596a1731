import { useEffect, useState } from 'react';
import { watchAppState } from '../platform/appState';
import { watchInput } from '../platform/input';
import { onLockHoldReleased } from '../platform/lockHold';
import { followAppearance } from './appearance';
import { followBiometrics } from './biometrics';
import { boot } from './boot';
import { endLockHold, leaveForeground, returnToForeground, watchInactivity } from './locking';
import { followPresentation } from './presentation';
import { createRoot, type Root } from './root';
import { catchUpSchedules, followSchedules } from './schedules';

/** The root for the whole life of the app, connected to the device around it. */
export function useRoot(): Root {
  const [root] = useState(createRoot);
  useEffect(() => {
    const stop = [
      followAppearance(root),
      followPresentation(root),
      watchInactivity(root),
      watchInput(() => noteActivity(root)),
      followBiometrics(root),
      followSchedules(root),
      onLockHoldReleased(() => endLockHold(root)),
      watchAppState((presence) => {
        if (presence === 'background') leaveForeground(root);
        if (presence === 'active' && returnToForeground(root)) void catchUpSchedules(root);
      }),
    ];
    void boot(root);
    return () => {
      for (const stopOne of stop) stopOne();
    };
  }, [root]);
  return root;
}

export function noteActivity(root: Root): void {
  root.lastActivityAt = Date.now();
}
