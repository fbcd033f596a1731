import { isLoaded, loadAsync } from 'expo-font';

/** What `import` or `require` of a font file gives. */
export type FontFile = string | number;

/** Whether texts can use the family. Fonts that are built into the app are there from the start. */
export function fontLoaded(family: string): boolean {
  return isLoaded(family);
}

export function loadFont(family: string, file: FontFile): Promise<void> {
  return loadAsync(family, file);
}
