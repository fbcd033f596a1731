const texts = new WeakMap<object, string>();

/** The record's compact JSON text, built once: a save of 10,000 entries writes out the changed one alone. */
export function recordJson(record: object): string {
  const known = texts.get(record);
  if (known !== undefined) return known;
  const text = JSON.stringify(record);
  texts.set(record, text);
  return text;
}
