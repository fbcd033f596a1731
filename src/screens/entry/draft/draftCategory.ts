/** The wallet's own spelling of a category that a prefilled entry names. */
export function draftCategory(name: string | undefined, names: readonly string[]): string | undefined {
  const wanted = comparable(name ?? '');
  return wanted ? names.find((known) => comparable(known) === wanted) : undefined;
}

const comparable = (name: string) => name.trim().toLowerCase();
