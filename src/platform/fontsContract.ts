/** What importing a font file gives: its address in a browser, a number on phones. */
export type FontFile = string | number;

export interface Fonts {
  /** Whether texts can use the family. Fonts that are built into the app are there from the start. */
  fontLoaded(family: string): boolean;
  loadFont(family: string, file: FontFile): Promise<void>;
}
