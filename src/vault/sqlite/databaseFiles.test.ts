import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { testDevice } from '../../platform/testing/device';
import { vaultRepository } from '../repository';

test('a deletion leaves no file of any database', async () => {
  for (const name of ['quonda-vault.db', 'quonda-vault.import.db', 'quonda-vault.rollback.db']) {
    for (const suffix of ['', '-journal', '-wal', '-shm']) writeFileSync(join(testDevice.folder, name + suffix), 'x');
  }
  await vaultRepository.delete();
  expect(readdirSync(testDevice.folder)).toEqual([]);
});
