/*
 * Opens an encrypted `expo-sqlite` database and wraps the connection in the contract's small set
 * of calls. Each opening makes a new connection, which is given out only when the library reports
 * a cipher version.
 */
import { defaultDatabaseDirectory, openDatabaseAsync } from 'expo-sqlite';
import type { DeviceDatabases } from './databaseContract';

export const databaseDirectory: DeviceDatabases['databaseDirectory'] = defaultDatabaseDirectory;

export const openDatabase: DeviceDatabases['openDatabase'] = async (name) => {
  const database = await openDatabaseAsync(name, { useNewConnection: true });
  // A build without the cipher takes any key and then writes plain pages.
  if (!(await database.getFirstAsync('PRAGMA cipher_version'))) {
    // Closed before the throw, since the caller gets no object through which to close it.
    await database.closeAsync();
    throw new Error('this build cannot encrypt its database');
  }
  return {
    exec: (sql) => database.execAsync(sql),
    async run(sql, params = []) {
      await database.runAsync(sql, [...params]);
    },
    all: (sql, params = []) => database.getAllAsync(sql, [...params]),
    // The library gives null where no row matches; the contract promises undefined.
    first: async (sql, params = []) => (await database.getFirstAsync(sql, [...params])) ?? undefined,
    transaction: (task) => database.withTransactionAsync(task),
    close: () => database.closeAsync(),
  };
};
