import { beforeEach, expect, test } from 'vitest';
import { openDatabase } from '../../platform/database';
import type { SqlDatabase } from '../../platform/databaseContract';
import { LEDGER_SCHEMA_SQL, prepareSchema } from './schema';

let connection: SqlDatabase;
let count = 0;

beforeEach(async () => {
  count += 1;
  connection = await openDatabase(`schema-${count}.db`);
});

const schemaNow = () => connection.all('SELECT name, sql FROM sqlite_master ORDER BY name');

test('a current database stays as it is', async () => {
  await prepareSchema(connection, 'first');
  const schema = await schemaNow();
  await prepareSchema(connection, 'second');
  expect(await schemaNow()).toEqual(schema);
  expect(await connection.all('SELECT * FROM migrations')).toEqual([{ version: 6, applied_at: 'first' }]);
});

/** The tables of the first versions, with a schedule and deletion records in them. */
async function createEarlierDatabase(frequencies: string): Promise<void> {
  const earlier = LEDGER_SCHEMA_SQL.replace("  details_json TEXT NOT NULL DEFAULT '{}',\n", '')
    .replace('CREATE TABLE IF NOT EXISTS recurring_rules', 'create table "recurring_rules"')
    .replace(/frequency IN \([^)]*\)/, `frequency IN (${frequencies})`)
    .replace(/(CREATE TABLE IF NOT EXISTS tombstones \(\n) {2}wallet_id TEXT NOT NULL,\n/, '$1')
    .replace('PRIMARY KEY (wallet_id, entity_type, entity_id)', 'PRIMARY KEY (entity_type, entity_id)');
  await connection.exec(`${earlier}
    INSERT INTO ledger_accounts VALUES ('a', 'w2', 'asset', 'Cash', 'EUR', 1, NULL, NULL, 0, 'then');
    INSERT INTO recurring_rules VALUES
      ('rule', 'w2', 'Rent', 'a', 'a', 5, 'EUR', 5, 1, 1, 'monthly', 'start', 'next', NULL, 'auto_post', 1, 3);
    INSERT INTO tombstones VALUES ('recurring_rule', 'rule', 'then', 2, 'd'), ('entry', 'unknown', 'then', 7, 'd');`);
}

test('the tables of earlier versions are brought to this one with their rows', async () => {
  await createEarlierDatabase("'weekly', 'monthly', 'yearly'");
  await connection.exec("INSERT INTO wallet_documents VALUES ('w1', '{}', '[]', '{}', '{}', 'then')");
  await prepareSchema(connection);
  expect(await connection.first('SELECT title, next_date, revision, details_json FROM recurring_rules')).toEqual({
    title: 'Rent',
    next_date: 'next',
    revision: 3,
    details_json: '{}',
  });
  await connection.exec("UPDATE recurring_rules SET frequency = 'fortnightly'");
  expect(await connection.all('SELECT wallet_id, entity_id, revision FROM tombstones ORDER BY revision')).toEqual([
    { wallet_id: 'w2', entity_id: 'rule', revision: 2 },
    { wallet_id: 'w1', entity_id: 'unknown', revision: 7 },
  ]);
  const schema = await schemaNow();
  await prepareSchema(connection);
  expect(await schemaNow()).toEqual(schema);
});

test('a deletion whose wallet nobody knows is dropped', async () => {
  await createEarlierDatabase("'weekly', 'monthly', 'yearly'");
  await prepareSchema(connection);
  expect(await connection.all('SELECT entity_id FROM tombstones')).toEqual([{ entity_id: 'rule' }]);
});

test('a schedule table of unknown origin is refused and left alone', async () => {
  await createEarlierDatabase("'weekly','monthly','yearly'");
  await expect(prepareSchema(connection)).rejects.toThrow('The recurring storage schema is not supported.');
  expect(await connection.all('SELECT title FROM recurring_rules')).toEqual([{ title: 'Rent' }]);
});
