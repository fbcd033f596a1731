/*
 * Damages the stored database file at random places and loads it again through the repository.
 * Each run must either give no vault or give exactly the contents that were saved. The runs share
 * one file, which is rewritten from the undamaged bytes each time.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { assert, asyncProperty, constantFrom, nat, record } from 'fast-check';
import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import { testDevice } from '../platform/testing/device';
import { vaultRepository } from './repository';
import { testKeys } from './testing/repositoryTests';
import { vaultContents, WHOLE_EXPENSE } from './testing/vaultContents';

const damages = {
  // XOR with 0 would leave the byte as it was, so 0 counts as 1 and a flip is sure to change
  // something.
  flip: (bytes: Buffer, at: number, value: number) => bytes.fill(bytes.readUInt8(at) ^ (value || 1), at, at + 1),
  cut: (bytes: Buffer, at: number) => bytes.subarray(0, at),
  // A count of 0 removes nothing; that run loads the undamaged file and has to find the same
  // contents.
  remove: (bytes: Buffer, at: number, count: number) =>
    Buffer.concat([bytes.subarray(0, at), bytes.subarray(at + count)]),
  insert: (bytes: Buffer, at: number, value: number) =>
    Buffer.concat([bytes.subarray(0, at), Buffer.of(value), bytes.subarray(at)]),
  repeat: (bytes: Buffer, at: number) => Buffer.concat([bytes, bytes.subarray(at)]),
};

test('a damaged database is refused, or holds exactly what it held', { timeout: 120_000 }, async () => {
  const { dataKey, header } = testKeys(1);
  const snapshot = testSnapshot(testWallet({}, { transactions: [testEntry(WHOLE_EXPENSE)] }));
  await vaultRepository.replace(dataKey, header, snapshot);
  await vaultRepository.close();
  const file = join(testDevice.folder, 'quonda-vault.db');
  const whole = readFileSync(file);
  let refused = 0;
  const isRefusedOrSame = asyncProperty(
    record({ damage: constantFrom(...Object.values(damages)), at: nat(whole.length - 1), value: nat(255) }),
    async ({ damage, at, value }) => {
      // The damage works on a copy, because flip writes into the buffer it is given and would
      // otherwise spoil whole for the later runs.
      writeFileSync(file, damage(Buffer.from(whole), at, value));
      // A load that throws and one that finds no vault both end as undefined and count as refused.
      const loaded = await vaultRepository.load(dataKey, header).catch(() => undefined);
      await vaultRepository.close();
      if (loaded) expect(vaultContents(loaded)).toBe(vaultContents(snapshot));
      else refused += 1;
    },
  );
  await assert(isRefusedOrSame, { numRuns: 1000 });
  // The property would also hold if no damage were ever noticed, so more than half of the 1000
  // runs must be refused.
  expect(refused).toBeGreaterThan(500);
});
