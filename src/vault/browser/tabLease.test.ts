import { expect, test } from 'vitest';
import type { PageLocks } from '../../platform/locksContract';
import { WebVaultLease } from './tabLease';

const nextTurn = () => new Promise((resolve) => setTimeout(resolve, 0));

/** One browser, as all of its pages see it. */
function browser(): PageLocks & { requests: number } {
  let taken = false;
  return {
    requests: 0,
    async request(_name, _options, task) {
      this.requests += 1;
      if (taken) return task(null);
      taken = true;
      await task({});
      taken = false;
    },
  };
}

test('one page at a time holds the vault', async () => {
  const locks = browser();
  const first = new WebVaultLease(() => locks);
  const second = new WebVaultLease(() => locks);
  await Promise.all([first.acquire(), first.acquire()]);
  expect(locks.requests).toBe(1);
  await expect(second.acquire()).rejects.toMatchObject({ issue: 'another-tab' });
  first.release();
  expect(() => first.assertHeld()).toThrow('Quonda is open in another tab.');
  await nextTurn();
  await second.acquire();
  second.assertHeld();
});

test('a browser without locks is refused, and asked again', async () => {
  let locks: PageLocks | undefined;
  const lease = new WebVaultLease(() => locks);
  await expect(lease.acquire()).rejects.toMatchObject({
    issue: 'unsupported-browser',
    message: 'This browser cannot coordinate safe wallet access.',
  });
  locks = browser();
  await lease.acquire();
  lease.assertHeld();
});

test('a lock that the browser takes away is no longer held', async () => {
  const lease = new WebVaultLease(() => ({
    async request(_name, _options, task) {
      void task({});
      throw new Error('stolen');
    },
  }));
  await lease.acquire();
  await nextTurn();
  expect(lease.held).toBe(false);
});
