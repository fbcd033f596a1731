import { setAppearance } from '../ui/theme/appearance';
import { saveAppearancePreference } from '../vault/deviceItems';
import type { Root } from './root';

/** Applies the chosen appearance once it is read, and applies and stores every later choice. */
export function followAppearance(root: Root): () => void {
  let applied: string | undefined;
  return root.state.subscribe(() => {
    const { appearance, appearanceLoaded } = root.state.get();
    if (!appearanceLoaded || appearance === applied) return;
    const chosen = applied !== undefined;
    applied = appearance;
    setAppearance(appearance);
    if (!chosen) return;
    saveAppearancePreference(appearance).catch((error: unknown) => {
      console.error('Appearance preference could not be saved', error);
    });
  });
}
