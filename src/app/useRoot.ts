import { useEffect, useState } from 'react';
import { watchInput } from '../platform/input';
import { followAppearance } from './duties/followAppearance';
import { followBiometrics } from './duties/followBiometrics';
import { followOpenedBackups } from './duties/followOpenedBackups';
import { followPresence, noteActivity } from './duties/followPresence';
import { followPresentation } from './duties/followPresentation';
import { followReminderTaps } from './duties/reminders/followReminderTaps';
import { boot } from './gate/boot';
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
      followOpenedBackups(root),
    ];
    void boot(root);
    return () => {
      for (const stopOne of stop) stopOne();
    };
  }, [root]);
  return root;
}
