import { expect, test } from 'vitest';
import { StorageFullError, storageFull } from './storageFull';

test.each<[unknown, string | undefined]>([
  [new DOMException('', 'QuotaExceededError'), 'device'],
  [new Error('Could not persist the movement record: database or disk is full'), 'device'],
  [Object.assign(new Error('write failed'), { code: 'ENOSPC' }), 'device'],
  [{ code: 'E_DEVICE_FULL' }, 'device'],
  [{ code: 'E_ICLOUD_FULL' }, 'icloud'],
  [new Error('The network is down.'), undefined],
  [null, undefined],
])('%s is full storage of: %s', (error, place) => {
  expect(storageFull(error)?.place).toBe(place);
});

test('an error that names its place keeps it', () => {
  const error = new StorageFullError('google');
  expect(storageFull(error)).toBe(error);
});
