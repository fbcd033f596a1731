import { useEffect, useState } from 'react';
import type { HostInstance } from 'react-native';
import { moveAccessibilityFocus } from '../interaction/moveAccessibilityFocus';

/**
 * Gives the focus back to the row that opened a picker or page:
 * `focusRef={register('language')}` on the row, `returnTo('language')` when the picker closes.
 */
export function useSettingsReturnFocus() {
  const [nodes] = useState(() => new Map<string, HostInstance>());
  const [target, setTarget] = useState<{ readonly key: string }>();

  useEffect(() => {
    if (!target) return;
    const frame = requestAnimationFrame(() => moveAccessibilityFocus(nodes.get(target.key)));
    return () => cancelAnimationFrame(frame);
  }, [target, nodes]);

  return {
    register: (key: string) => (node: HostInstance | null) => {
      if (node) nodes.set(key, node);
      else nodes.delete(key);
    },
    /** Every call moves the focus, also to the same row again. */
    returnTo: (key: string) => setTarget({ key }),
  };
}
