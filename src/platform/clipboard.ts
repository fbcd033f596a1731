import { requireOptionalNativeModule } from 'expo';
import { type CopySecret, SECRET_CLIPBOARD_SECONDS } from './clipboardContract';

/** Clears the clipboard by itself: the app's own timers stand still in the background. */
interface ClipboardModule {
  copy(text: string, seconds: number): Promise<void>;
}

export const copySecret: CopySecret = async (text) => {
  const clipboard = requireOptionalNativeModule<ClipboardModule>('QuondaClipboard');
  if (!clipboard) throw new Error('Copying needs the latest Quonda build. Write the words down instead.');
  await clipboard.copy(text, SECRET_CLIPBOARD_SECONDS);
  return true;
};

/** The system's own module clears the clipboard, also when the app has ended meanwhile. */
export function clearCopiedSecret(): void {}
