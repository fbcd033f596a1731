/** The vault or the cloud has changed while a cycle ran. The next one goes on from there. */
export class SyncOvertakenError extends Error {
  override readonly name = 'SyncOvertakenError';
}
