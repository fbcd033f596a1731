import { useLayoutEffect, useRef } from 'react';
import { preloadCatalog } from '../../localization/loadCatalog';
import { currentLanguage, setLanguage } from '../../localization/presentation';
import { deviceLocale } from '../../platform/locale';
import { usePresentationRevision } from '../../ui/display/usePresentationRevision';

/** The language of the gate, which is the app's while no vault is open. Nothing of it is seen in another one. */
export function useGateLanguage(preferred: string | undefined) {
  usePresentationRevision();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is chosen on the gate outlives a late preference
  useLayoutEffect(() => setLanguage(preferred ?? deviceLocale()), []);
  const wanted = useRef<string>(undefined);
  const chooseLanguage = async (code: string) => {
    wanted.current = code;
    await preloadCatalog(code);
    if (wanted.current === code) setLanguage(code); // else a later choice was quicker
  };
  return { language: currentLanguage(), chooseLanguage };
}
