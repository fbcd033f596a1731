/** What browsers have learned lately: many times as fast as the long way. */
interface QuickBytes {
  setFromBase64?(text: string): { readonly written: number };
  toBase64?(): string;
}

/** Standard Base64 with padding. Text that isn't that throws. */
export function base64ToBytes(text: string): Uint8Array {
  const bytes = new Uint8Array(Math.max(0, Math.floor(decodedLength(text))));
  writeBase64(text, bytes);
  return bytes;
}

/** Writes what the text holds into its place, which is `decodedLength` bytes long. */
export function writeBase64(text: string, place: Uint8Array): void {
  const written = (place as QuickBytes).setFromBase64?.(text).written ?? writeBinary(atob(text), place);
  if (written !== decodedLength(text)) throw new Error('The text is no Base64'); // such as one with spaces
}

function writeBinary(binary: string, place: Uint8Array): number {
  for (let index = 0; index < binary.length; index += 1) place[index] = binary.charCodeAt(index);
  return binary.length;
}

export function bytesToBase64(bytes: Uint8Array): string {
  const quick = (bytes as QuickBytes).toBase64?.();
  if (quick !== undefined) return quick;
  let binary = '';
  // In pieces, because the arguments of one call must fit on the stack.
  for (let offset = 0; offset < bytes.length; offset += 8192) {
    binary += String.fromCharCode.apply(null, bytes.subarray(offset, offset + 8192) as unknown as number[]);
  }
  return btoa(binary);
}

/** Decoding it tells several times as fast as a pattern. */
export function isBase64(text: string): boolean {
  try {
    return atob(text).length === decodedLength(text); // spaces make it longer, and decode all the same
  } catch {
    return false;
  }
}

/** The number of bytes in a Base64 text. */
export function decodedLength(text: string): number {
  const padding = text.endsWith('==') ? 2 : text.endsWith('=') ? 1 : 0;
  return (text.length / 4) * 3 - padding;
}
