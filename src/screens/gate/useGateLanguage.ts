import { useRef, useState } from 'react';
import { resolveLanguage } from '../../localization/languages';
import { preloadCatalog } from '../../localization/loadCatalog';
import { setLanguage } from '../../localization/presentation';
import { deviceLocale } from '../../platform/locale';

/** The language of the gate, which is the app's while no vault is open. Set before anything is drawn in it. */
export function useGateLanguage(preferred: string | undefined) {
  const [language, setShown] = useState(() => {
    const first = resolveLanguage(preferred ?? deviceLocale());
    setLanguage(first);
    return first;
  });
  const wanted = useRef(language);
  const chooseLanguage = async (code: string) => {
    wanted.current = code;
    await preloadCatalog(code);
    if (wanted.current !== code) return; // a later choice was quicker
    setLanguage(code);
    setShown(code);
  };
  return { language, chooseLanguage };
}
