import { CombinedError } from '../../platform/combinedError';

export interface PairReplacementSteps {
  /** From here on, a start of the app that finds the marker brings the old pair back. */
  mark(): Promise<void>;
  replaceDatabase(): Promise<void>;
  replaceHeader(): Promise<void>;
  clearMarker(): Promise<void>;
  rollbackDatabase(): Promise<void>;
  rollbackHeader(): Promise<void>;
}

/**
 * Replaces the vault's database together with the header that opens it. After a plain error the old pair is in force.
 * After a `CombinedError` the way back failed too: only a start of the app can put the pair in order.
 */
export async function replaceVaultPair(steps: PairReplacementSteps): Promise<void> {
  await steps.mark();
  try {
    await steps.replaceDatabase();
    await steps.replaceHeader();
    await steps.clearMarker();
  } catch (error) {
    await rollBack(steps, error);
    throw error;
  }
}

async function rollBack(steps: PairReplacementSteps, cause: unknown): Promise<void> {
  try {
    await steps.rollbackDatabase();
    await steps.rollbackHeader();
    await steps.clearMarker();
  } catch (error) {
    const message = 'The encryption change needs storage recovery. Restart Quonda before making more changes.';
    throw new CombinedError(message, [cause, error]);
  }
}
