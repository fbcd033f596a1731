import type { Ref } from 'react';
import type { HostInstance } from 'react-native';

/** Phones leave their lists and forms where they are. */
export function useStayInView(_open: boolean): Ref<HostInstance> {
  return null;
}
