import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';

/** Phones have no such keys. */
export function useSaveKeys(): RefObject<HostInstance | null> | undefined {
  return undefined;
}
