/**
 * JSON text that is the same for equal values, whatever the order of their members: they are sorted as text, so "10"
 * stands before "9", which a sorted object given to `JSON.stringify` would turn round.
 */
export function exactJson(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(exactJson).join(',')}]`;
  if (typeof value === 'object' && value !== null) return objectText(value as Record<string, unknown>);
  return JSON.stringify(value) ?? 'null';
}

function objectText(record: Record<string, unknown>): string {
  const members: string[] = [];
  for (const key of Object.keys(record).sort()) {
    const value = record[key];
    if (value !== undefined) members.push(`${JSON.stringify(key)}:${exactJson(value)}`);
  }
  return `{${members.join(',')}}`;
}
