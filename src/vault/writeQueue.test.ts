import { expect, test } from 'vitest';
import { WriteCoordinator } from './writeQueue';

test('tasks run one after another, and a failed one stops only its caller', async () => {
  const queue = new WriteCoordinator();
  const log: string[] = [];
  const task =
    (name: string, fails = false) =>
    async () => {
      log.push(`${name} begins`);
      await new Promise((resolve) => setTimeout(resolve, 1));
      log.push(`${name} ends`);
      if (fails) throw new Error(name);
      return name;
    };
  const outcomes = [queue.enqueue(task('a')), queue.enqueue(task('b', true)), queue.enqueue(task('c'))];
  const idle = queue.idle().then(() => log.push('idle'));
  queue.enqueue(task('d'));
  expect(await Promise.allSettled(outcomes)).toEqual([
    { status: 'fulfilled', value: 'a' },
    { status: 'rejected', reason: new Error('b') },
    { status: 'fulfilled', value: 'c' },
  ]);
  await idle;
  await queue.idle();
  expect(log.filter((line) => line !== 'idle')).toEqual(
    ['a', 'b', 'c', 'd'].flatMap((name) => [`${name} begins`, `${name} ends`]),
  );
  expect(log.indexOf('idle')).toBeGreaterThan(log.indexOf('c ends'));
  expect(log.indexOf('idle')).toBeLessThan(log.indexOf('d ends'));
});

test('a task that throws before its first wait fails its caller only', async () => {
  const queue = new WriteCoordinator();
  const failing = queue.enqueue(() => {
    throw new Error('at once');
  });
  await expect(failing).rejects.toThrow('at once');
  expect(await queue.enqueue(async () => 'next')).toBe('next');
});
