import { text } from '../../localization/translate';
import { untilDrawn } from '../../platform/pacer';
import { useSaving } from '../../ui/pages/useSaving';

/**
 * Saves where a passphrase is checked. A browser derives its key on the page's own thread, which can take a slow device
 * a second, so what says that it works is drawn before that.
 */
export function useKeyWork(
  fallback: string = text('This action did not finish. Try again.'),
): ReturnType<typeof useSaving> {
  const { save, ...saving } = useSaving({ fallback });
  const saveWhenDrawn: typeof save = (work) =>
    save(async () => {
      await untilDrawn();
      await work();
    });
  return { ...saving, save: saveWhenDrawn };
}
