/** Phones report every touch to the view it happens in; nothing else is to be watched. */
export function watchInput(_listener: () => void): () => void {
  return () => undefined;
}
