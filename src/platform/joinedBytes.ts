/**
 * Copies the parts in order into one new array: parts of 3 and 2 bytes land at offsets 0 and 3 of
 * 5. No parts give an empty array.
 */
export function joinedBytes(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const output = new Uint8Array(parts.reduce((total, part) => total + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    output.set(part, offset);
    offset += part.length;
  }
  return output;
}
