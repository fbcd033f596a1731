import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { testDevice } from '../platform/testing/device';
import { playFullSession, readable } from './testing/fullSession';

test('nothing that a phone has stored can be read', async () => {
  const secrets = await playFullSession();
  const files = readdirSync(testDevice.folder);
  expect(files).toEqual(expect.arrayContaining(['quonda-vault.db', 'quonda-vault.rollback.db']));
  const stored = files.map((name) => readFileSync(join(testDevice.folder, name), 'latin1')).join('\n');
  expect(readable(secrets, stored)).toEqual([]);
  expect(readable(['quonda-vault'], stored)).toHaveLength(1); // The header may be read, so the search does find texts.
});
