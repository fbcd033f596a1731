/**
 * The checksum of ZIP archives. Sixteen bytes are taken at a time, each through a table of its own: byte after byte it
 * would cost more than the encryption. `before` is the checksum of what stands before these bytes.
 */
export function crc32(bytes: Uint8Array, before = 0): number {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let sum = ~before;
  let at = 0;
  for (; at + 16 <= bytes.length; at += 16) {
    sum =
      remainderOfWord(12, view.getInt32(at, true) ^ sum) ^
      remainderOfWord(8, view.getInt32(at + 4, true)) ^
      remainderOfWord(4, view.getInt32(at + 8, true)) ^
      remainderOfWord(0, view.getInt32(at + 12, true));
  }
  for (; at < bytes.length; at += 1) sum = remainder(0, sum ^ view.getUint8(at)) ^ (sum >>> 8);
  return ~sum >>> 0;
}

/** What a byte leaves behind when that many more bytes follow it. */
const remainders = new Int32Array(16 * 256);
for (let byte = 0; byte < 256; byte += 1) {
  let sum = byte;
  for (let bit = 0; bit < 8; bit += 1) sum = (sum & 1 ? 0xedb88320 : 0) ^ (sum >>> 1);
  remainders[byte] = sum;
}
for (let place = 256; place < remainders.length; place += 1) {
  const sum = remainders[place - 256] as number;
  remainders[place] = remainder(0, sum) ^ (sum >>> 8);
}

function remainder(following: number, byte: number): number {
  return remainders[following * 256 + (byte & 255)] as number;
}

function remainderOfWord(following: number, word: number): number {
  return (
    remainder(following + 3, word) ^
    remainder(following + 2, word >>> 8) ^
    remainder(following + 1, word >>> 16) ^
    remainder(following, word >>> 24)
  );
}
