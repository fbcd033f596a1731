import { useState } from 'react';
import { text } from '../../localization/translate';
import { untilDrawn } from '../../platform/pacer';
import { type Saving, useSaving } from '../../ui/pages/useSaving';
import { WrongPassphrase } from '../../vault/WrongPassphrase';

export interface KeyWork extends Saving {
  /** The passphrase in force was not the one that was typed. */
  readonly refused: boolean;
}

/**
 * Saves where a passphrase is checked. A browser derives its key on the page's own thread, which can take a slow device
 * a second, so what says that it works is drawn before that.
 */
export function useKeyWork(fallback: string = text('This action did not finish. Try again.')): KeyWork {
  const [refused, setRefused] = useState(false);
  const { save, ...saving } = useSaving({
    fallback,
    onFailure: (reason) => setRefused(reason instanceof WrongPassphrase),
  });
  const saveWhenDrawn: typeof save = (work) =>
    save(async () => {
      await untilDrawn();
      await work();
    });
  return { ...saving, refused: refused && saving.error !== '', save: saveWhenDrawn };
}
