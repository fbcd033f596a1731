/** Whether two plain values hold the same, whatever the order of their members. One without a value counts as absent. */
export function sameValue(first: unknown, second: unknown): boolean {
  if (first === second) return true;
  if (typeof first !== 'object' || typeof second !== 'object' || first === null || second === null) return false;
  if (Array.isArray(first) || Array.isArray(second)) {
    if (!Array.isArray(first) || !Array.isArray(second) || first.length !== second.length) return false;
    return first.every((element, index) => sameValue(element, second[index]));
  }
  const members = second as Record<string, unknown>;
  const present = Object.entries(first).filter(([, value]) => value !== undefined);
  return (
    present.length === Object.values(members).filter((value) => value !== undefined).length &&
    present.every(([key, value]) => Object.hasOwn(members, key) && sameValue(value, members[key]))
  );
}
