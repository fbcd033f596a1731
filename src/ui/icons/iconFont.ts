import { useSyncExternalStore } from 'react';
import { fontLoaded, loadFont } from '../../platform/fonts';
import { createListeners } from '../../platform/store';
import outlineFile from './fonts/Ionicons.ttf';
import materialFile from './fonts/MaterialSymbols_400Regular.ttf';

export const MATERIAL_FAMILY = 'MaterialSymbols_400Regular';
export const OUTLINE_FAMILY = 'Ionicons';

let ready = false;
const loaded = createListeners();
let loading: Promise<void> | undefined;

/** Completes when icons can be drawn, or when loading failed: the next call then tries again. */
export function loadIconFont(): Promise<void> {
  if (isReady()) return Promise.resolve();
  loading ??= Promise.all([loadFont(MATERIAL_FAMILY, materialFile), loadFont(OUTLINE_FAMILY, outlineFile)])
    .then(() => {
      ready = true;
      loaded.tell();
    })
    .catch(() => undefined) // An icon without its glyph is an empty box: no reason to disturb anyone.
    .finally(() => {
      loading = undefined;
    });
  return loading;
}

/** Whether icons can be drawn. While they cannot, the component starts the load and draws again after it. */
export function useIconFont(): boolean {
  return useSyncExternalStore(subscribe, isReady, isReady);
}

function subscribe(draw: () => void): () => void {
  if (isReady()) return () => undefined;
  void loadIconFont();
  return loaded.subscribe(draw);
}

function isReady(): boolean {
  ready ||= fontLoaded(MATERIAL_FAMILY) && fontLoaded(OUTLINE_FAMILY);
  return ready;
}
