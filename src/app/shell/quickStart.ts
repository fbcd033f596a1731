import { updatePreferences } from '../commands/preferences';
import type { Shell } from './shell';

/** Each wallet has a quick start of its own, which stays away once it is dismissed. */
export async function dismissQuickStart({ root }: Shell): Promise<void> {
  try {
    await updatePreferences(root, { quickStartDismissed: true });
  } catch {
    // The shell has said so.
  }
}
