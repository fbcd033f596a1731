import { storageFull } from './storageFull';

/** The sentence that a failure brings with it, or the one to show in its place. */
export function errorMessage(error: unknown, fallback: string): string {
  if (isOfPlatform(error)) return storageFull(error)?.message ?? fallback;
  return (error instanceof Error && error.message) || fallback;
}

/** What the language itself finds wrong, such as an answer that is no JSON. */
const OF_LANGUAGE = [TypeError, RangeError, SyntaxError, ReferenceError, URIError];

/**
 * What a browser, a database or a phone's own module says is for developers, and always in English. All of them tell by a
 * code what it is.
 */
function isOfPlatform(error: unknown): boolean {
  return error instanceof Error && ('code' in error || OF_LANGUAGE.some((kind) => error instanceof kind));
}
