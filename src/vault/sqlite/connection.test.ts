import { expect, test } from 'vitest';
import { openDatabase } from '../../platform/database';
import { testKeys } from '../testing/repositoryTests';
import { configureDatabase } from './connection';

test('a save is on the disk before it is reported as done', async () => {
  const { dataKey, header } = testKeys(1);
  const connection = await openDatabase('connection.db');
  await configureDatabase(connection, dataKey, header);
  expect(await connection.first('PRAGMA synchronous')).toEqual({ synchronous: 2 }); // FULL
});
