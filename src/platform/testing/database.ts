import { join } from 'node:path';
import Database from '@signalapp/sqlcipher';
import type { DeviceDatabases } from '../databaseContract';
import { testDevice } from './device';

export const databaseDirectory: DeviceDatabases['databaseDirectory'] = testDevice.folder;

export const openDatabase: DeviceDatabases['openDatabase'] = async (name) => {
  const database = new Database(join(testDevice.folder, name), { cacheStatements: true });
  database.exec('PRAGMA cipher_log_level = NONE'); // Wrong keys and damaged pages are part of the tests.
  const changed = (sql: string) => testDevice.onChange?.(`${name}: ${sql.trim().split(/[=(]/)[0]}`);
  const exec = (sql: string) => {
    database.exec(sql);
    changed(sql);
  };
  return {
    exec: async (sql) => exec(sql),
    async run(sql, params = []) {
      database.prepare(sql).run([...params]);
      changed(sql);
    },
    all: async <Row>(sql: string, params = []) => database.prepare(sql).all([...params]) as Row[],
    first: async <Row>(sql: string, params = []) => database.prepare(sql).get([...params]) as Row | undefined,
    async transaction(task) {
      exec('BEGIN');
      try {
        await task();
        exec('COMMIT');
      } catch (error) {
        try {
          exec('ROLLBACK');
        } catch {} // On a full disk SQLite has done so itself.
        throw error;
      }
    },
    async close() {
      database.close();
      changed('close');
    },
  };
};
