/** Runs asynchronous tasks one after another, in the order they were queued. A task must never wait for a later one. */
export class WriteCoordinator {
  /** Settles with the last queued task and never rejects, so a failed task doesn't stop the queue. */
  private tail: Promise<unknown> = Promise.resolve();

  enqueue<T>(task: () => Promise<T>): Promise<T> {
    const run = this.tail.then(() => task());
    this.tail = run.then(forget, forget); // an answer can hold a whole wallet, and must not outlive a lock
    return run;
  }

  /** Waits for what is queued now, not for what is queued later. */
  async idle(): Promise<void> {
    await this.tail;
  }
}

function forget(): void {}

/** Every read and write of the vault database passes through this queue. */
export const vaultWrites = new WriteCoordinator();
