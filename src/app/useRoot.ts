import { useEffect, useState } from 'react';
import { watchInput } from '../platform/input';
import { moment } from '../platform/moment';
import { followAppearance } from './appearance';
import { followBiometrics } from './biometrics';
import { boot } from './boot';
import { followPresence } from './locking';
import { followPresentation } from './presentation';
import { followReminderTaps } from './reminders/reminderTaps';
import { createRoot, type Root } from './root';

/** The root for the whole life of the app, connected to the device around it. */
export function useRoot(): Root {
  const [root] = useState(createRoot);
  useEffect(() => {
    const stop = [
      followAppearance(root),
      followPresentation(root),
      followPresence(root),
      watchInput(() => noteActivity(root)),
      followBiometrics(root),
      followReminderTaps(root),
    ];
    void boot(root);
    return () => {
      for (const stopOne of stop) stopOne();
    };
  }, [root]);
  return root;
}

export function noteActivity(root: Root): void {
  root.lastActivityAt = moment();
}
