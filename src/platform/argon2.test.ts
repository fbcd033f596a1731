import { bytesToHex } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import { argon2id } from './argon2.web';

// The keys come from the reference code in C, which iPhones run. No vault may ask for more memory than the last one.
test.each([
  [
    { memoryKiB: 19456, iterations: 2, parallelism: 1 },
    'ccd958f3ead5af13ebc914232f7d0627baf8b4e8192ec2ba815443316cbf703d',
  ],
  [
    { memoryKiB: 50001, iterations: 3, parallelism: 3 },
    '37203f11c3e37bae6f6eefda95834aeec3d50a1be4440f1586da608b6a7afabd',
  ],
  [
    { memoryKiB: 131072, iterations: 2, parallelism: 4 },
    'b737f0a6c49ed943d33c2ae6c96d70b5d02bba9909599cb767a824df89caa880',
  ],
])('browsers derive the key of phones with %j', async (cost, key) => {
  const salt = Uint8Array.from({ length: 16 }, (_, index) => index * 17);
  const derived = await argon2id('correct horse battery staple', salt, { ...cost, keyLength: 32 });
  expect(bytesToHex(derived)).toBe(key);
});
