/** The sentence that a failure brings with it, or the one to show in its place. */
export function errorMessage(error: unknown, fallback: string): string {
  return (error instanceof Error && error.message) || fallback;
}
