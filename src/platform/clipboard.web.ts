import { type CopySecret, SECRET_CLIPBOARD_SECONDS } from './clipboardContract';

/** When a secret was copied. It stands in the tab's own storage, which outlives a reload. */
const COPIED_AT = 'quonda.secret-copied-at';
/** No page changes the clipboard behind another window, and in Safari and Firefox it takes a press or a key. */
const CHANCES = ['focus', 'pointerup', 'keydown'];

let timer: ReturnType<typeof setTimeout> | undefined;

export const copySecret: CopySecret = async (text) => {
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    throw new Error('Could not copy. Write the words down instead.'); // a browser says it in words of its own
  }
  sessionStorage.setItem(COPIED_AT, String(Date.now()));
  clearCopiedSecret();
  return true;
};

/** Empties the clipboard when the time of a copied secret is over, and does nothing when none was copied. */
export function clearCopiedSecret(): void {
  const copiedAt = whenCopied();
  if (!copiedAt) return;
  const left = SECRET_CLIPBOARD_SECONDS * 1000 - Math.abs(Date.now() - copiedAt); // the clock can be set back
  clearTimeout(timer);
  if (left > 0) timer = setTimeout(clearCopiedSecret, left);
  else navigator.clipboard.writeText('').then(() => sessionStorage.removeItem(COPIED_AT), clearAtNextChance);
}

function whenCopied(): number {
  try {
    return Number(sessionStorage.getItem(COPIED_AT));
  } catch {
    return 0; // A browser that refuses to store anything has never shown a secret.
  }
}

function clearAtNextChance(): void {
  const waiting = new AbortController();
  const tryAgain = () => {
    waiting.abort();
    clearCopiedSecret();
  };
  for (const chance of CHANCES) window.addEventListener(chance, tryAgain, { capture: true, signal: waiting.signal });
}
