/** Records with fields taken away or taken over. A field without a value is absent: stored forms rely on it. */

export function omit<T extends object, K extends keyof T>(record: T, fields: readonly K[]): Omit<T, K> {
  const rest: Partial<T> = {};
  for (const field of Object.keys(record) as (keyof T)[]) {
    if (!fields.includes(field as K)) rest[field] = record[field];
  }
  return rest as Omit<T, K>;
}

/** The record with these fields as the source has them. What the source lacks, the record loses. */
export function withFieldsOf<T extends object, S extends object, K extends keyof S>(
  record: T,
  source: S,
  fields: readonly K[],
): Omit<T, K> & Pick<S, K> {
  const kept: object = omit(record, fields as readonly PropertyKey[] as readonly (keyof T)[]);
  const taken: Partial<Pick<S, K>> = {};
  for (const field of fields) if (source[field] !== undefined) taken[field] = source[field];
  return { ...kept, ...taken } as Omit<T, K> & Pick<S, K>;
}

/** The record without the fields that are there but have no value. */
export function definedFields<T extends object>(record: T): T {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
}
