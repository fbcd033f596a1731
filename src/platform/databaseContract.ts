export type SqlValue = string | number | null;

/** One connection to an SQL database with encrypted pages. */
export interface SqlDatabase {
  /** Runs one or more statements without parameters. */
  exec(sql: string): Promise<void>;
  run(sql: string, params?: readonly SqlValue[]): Promise<void>;
  all<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row[]>;
  first<Row>(sql: string, params?: readonly SqlValue[]): Promise<Row | undefined>;
  /** Commits when the task completes and undoes all of it when it fails. */
  transaction(task: () => Promise<void>): Promise<void>;
  close(): Promise<void>;
}

export interface DeviceDatabases {
  /** The folder of the files, as a path or an address. */
  readonly databaseDirectory: string;
  /** A connection of its own, which shares nothing with an earlier one to the same file. */
  openDatabase(name: string): Promise<SqlDatabase>;
}
