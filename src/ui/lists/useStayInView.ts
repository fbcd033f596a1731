import type { Ref } from 'react';
import type { HostInstance } from 'react-native';

/** On phones nothing opens beside a list. */
export function useStayInView(_chosen: boolean): Ref<HostInstance> {
  return null;
}
