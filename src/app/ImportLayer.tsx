import { type ComponentType, useEffect, useState } from 'react';
import { loadFile } from '../platform/missingFile';
import { useStore } from '../ui/display/useStore';
import type { Root } from './root';

/** Whoever opens a backup waits for it, and so learns why nothing would come. */
export const loadImportPreview = () => loadFile(() => import('./ImportPreview'));

interface LayerProps {
  readonly root: Root;
}

/**
 * Lies over the gate and over the open vault, whose pages start anew when a backup changes them. It sees only whether a
 * backup waits: it is never taken down, and remembers what it drew.
 */
export function ImportLayer({ root }: LayerProps) {
  const waits = useStore(root.state, ({ preparedImport }) => preparedImport !== undefined);
  const [loaded, setLoaded] = useState<{ readonly Preview: ComponentType<LayerProps> }>();
  useEffect(() => {
    if (!waits || loaded) return;
    // Without it nothing could be said about the backup, which stays where it is.
    const giveUp = async () => (await import('./commands/imports')).cancelImport(root);
    loadImportPreview().then(({ ImportPreview }) => setLoaded({ Preview: ImportPreview }), giveUp);
  }, [waits, loaded, root]);
  return waits && loaded ? <loaded.Preview root={root} /> : null;
}
