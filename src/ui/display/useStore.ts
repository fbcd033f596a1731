import { useSyncExternalStore } from 'react';
import type { Store } from '../../platform/store';

/** What `select` takes of a store. It must give the very same value until that changes. */
export function useStore<T extends object, Selected = T>(
  { subscribe, get }: Store<T>,
  select: (value: T) => Selected = (value) => value as unknown as Selected,
): Selected {
  const selected = () => select(get());
  return useSyncExternalStore(subscribe, selected, selected);
}
