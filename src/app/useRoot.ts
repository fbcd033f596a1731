import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { watchInput } from '../platform/input';
import { followAppearance } from './appearance';
import { boot } from './boot';
import { leaveForeground, returnToForeground, watchInactivity } from './locking';
import { followPresentation } from './presentation';
import { createRoot, type Root } from './root';

/** The root for the whole life of the app, connected to the device around it. */
export function useRoot(): Root {
  const [root] = useState(createRoot);
  useEffect(() => {
    const stop = [
      followAppearance(root),
      followPresentation(root),
      watchInactivity(root),
      watchInput(() => noteActivity(root)),
      watchAppState(root),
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

function watchAppState(root: Root): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leaveForeground(root);
    if (state === 'active') returnToForeground(root);
  });
  return () => subscription.remove();
}
