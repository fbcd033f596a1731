import { type CopySecret, SECRET_CLIPBOARD_SECONDS } from './clipboardContract';

let clearing: ReturnType<typeof setTimeout> | undefined;

export const copySecret: CopySecret = async (text) => {
  await navigator.clipboard.writeText(text);
  clearTimeout(clearing);
  clearing = setTimeout(clearClipboard, SECRET_CLIPBOARD_SECONDS * 1000);
  return true;
};

function clearClipboard(): void {
  navigator.clipboard.writeText('').catch(() => {
    // Only a page in front may write to the clipboard, so it is cleared when the user comes back.
    window.addEventListener('focus', clearClipboard, { once: true });
  });
}
