import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useLatest } from '../../layout/useLatest';

/** Follows the phone's own back button. Without a way back the system has it, and closes the app. */
export function useSystemBack(goBack: (() => void) | undefined): void {
  const latest = useLatest(goBack);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      const back = latest.current;
      back?.();
      return back !== undefined;
    });
    return () => subscription.remove();
  }, [latest]);
}
