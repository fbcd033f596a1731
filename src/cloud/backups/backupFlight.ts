import { WriteCoordinator } from '../../vault/writeQueue';

/** Runs the cloud backups of the app one at a time, the person's own and those that start by themselves. */
export interface BackupFlight {
  /** A backup runs or waits for its turn. */
  readonly busy: boolean;
  /** Settles as the task does. One that fails does not keep the next from starting. */
  run<Result>(task: () => Promise<Result>): Promise<Result>;
}

export function createBackupFlight(): BackupFlight {
  const queue = new WriteCoordinator();
  let unsettled = 0;
  return {
    get busy() {
      return unsettled > 0;
    },
    async run(task) {
      unsettled += 1;
      try {
        return await queue.enqueue(task);
      } finally {
        unsettled -= 1;
      }
    },
  };
}
