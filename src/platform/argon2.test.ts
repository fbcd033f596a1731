import { bytesToHex } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import { argon2id } from './argon2.web';

// The keys come from the reference code in C, which iPhones run. The dearest cost is the most that a vault may ask for.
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
    { memoryKiB: 131072, iterations: 8, parallelism: 4 },
    '050cef899ee6fd845ed1e0be8a58e6608c977c4500331672dbb0f873d4e460df',
  ],
])('browsers derive the key of phones with %j', async (cost, key) => {
  const salt = Uint8Array.from({ length: 16 }, (_, index) => index * 17);
  const derived = await argon2id('correct horse battery staple', salt, { ...cost, keyLength: 32 });
  expect(bytesToHex(derived)).toBe(key);
});
