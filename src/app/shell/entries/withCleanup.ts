/** Runs the work and then the clean-up, whether the work succeeds or fails. */
export async function withCleanup<Result>(work: () => Promise<Result>, cleanup: () => void): Promise<Result> {
  try {
    return await work();
  } finally {
    cleanup();
  }
}
