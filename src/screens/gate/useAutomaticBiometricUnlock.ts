import { useEffect, useRef } from 'react';
import { appIsActive, watchAppState } from '../../platform/appState';

/** Asks for a finger or a face by itself, once each time that the person comes to the app. */
export function useAutomaticBiometricUnlock(
  allowed: boolean,
  busy: boolean,
  onBiometricUnlock: (() => void) | undefined,
): void {
  const attempted = useRef(false);
  useEffect(
    () =>
      watchAppState((presence) => {
        if (presence === 'background') attempted.current = false;
      }),
    [],
  );
  useEffect(() => {
    if (!allowed || busy || !onBiometricUnlock) return;
    const attempt = () => {
      if (attempted.current || !appIsActive()) return;
      attempted.current = true;
      onBiometricUnlock();
    };
    attempt();
    return watchAppState(attempt);
  }, [allowed, busy, onBiometricUnlock]);
}
