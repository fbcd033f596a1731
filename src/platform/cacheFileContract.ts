/** A text that can be had again, and may be gone at any time. */
export interface CacheFile {
  read(): Promise<string | undefined>;
  write(text: string): Promise<void>;
  clear(): Promise<void>;
}
