import { storageFull } from './storageFull';

/** The sentence that a failure brings with it, or the one to show in its place. */
export function errorMessage(error: unknown, fallback: string): string {
  if (isOfNativeModule(error)) return storageFull(error)?.message ?? fallback;
  return (error instanceof Error && error.message) || fallback;
}

/** What a phone's own modules say is for developers: which call was rejected, and by which part of the system. */
function isOfNativeModule(error: unknown): boolean {
  return error instanceof Error && 'code' in error && String(error.code).startsWith('ERR_');
}
