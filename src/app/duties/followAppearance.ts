import { setAppearance } from '../../ui/theme/appearance';
import type { Root } from '../root';

/** Applies the chosen appearance once it is read, and every later choice. */
export function followAppearance({ state }: Root): () => void {
  return state.follow(
    ({ appearance, appearanceLoaded }) => (appearanceLoaded ? appearance : undefined),
    (appearance) => appearance && setAppearance(appearance),
  );
}
