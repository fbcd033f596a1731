import type { Ref } from 'react';
import type { HostInstance } from 'react-native';

/** A phone reads it from `aria-disabled`. */
export const useDisabledState = (_disabled: boolean, ref: Ref<HostInstance> | undefined) => ref;
