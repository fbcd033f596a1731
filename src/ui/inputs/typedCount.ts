/** The whole number that was typed, also in Arabic or Persian digits. Nothing when it is no number; an empty text is 0. */
export function typedCount(typed: string): number | undefined {
  const digits = typed.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));
  return /^\d*$/.test(digits) ? Number(digits) : undefined;
}
