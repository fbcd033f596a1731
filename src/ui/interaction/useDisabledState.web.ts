import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

/**
 * Tells screen readers that a button is disabled and leaves it the focus. React Native Web says it only together with
 * the browser's own `disabled`, which takes the focus away. Gives the ref that the button has to have.
 */
export function useDisabledState(disabled: boolean, ref: Ref<HostInstance> | undefined): Ref<HostInstance> {
  const button = useRef<HostInstance>(null);
  useImperativeHandle<HostInstance | null, HostInstance | null>(ref, () => button.current);
  useLayoutEffect(() => {
    const element = button.current as unknown as HTMLElement | null;
    element?.setAttribute('aria-disabled', String(disabled));
  }, [disabled]);
  return button;
}
