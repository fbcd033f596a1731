/** Runs `task` while it holds the lock `name`, or at once with null when another page holds it. */
export interface PageLocks {
  request(
    name: string,
    options: { readonly mode: 'exclusive'; readonly ifAvailable: true },
    task: (lock: object | null) => Promise<void>,
  ): Promise<void>;
}
