import type { SqlDatabase } from '../../platform/databaseContract';

/** Version 6 of the layout. */
export const SCHEMA_VERSION = 6;

const TOMBSTONES = `(
  wallet_id TEXT NOT NULL,
  entity_type TEXT NOT NULL CHECK (entity_type IN ('entry', 'recurring_rule', 'account')),
  entity_id TEXT NOT NULL,
  deleted_at TEXT NOT NULL,
  revision INTEGER NOT NULL,
  device_id TEXT NOT NULL,
  PRIMARY KEY (wallet_id, entity_type, entity_id)
)`;

const FREQUENCIES = "frequency IN ('daily', 'weekly', 'fortnightly', 'monthly', 'quarterly', 'yearly', 'custom')";
const RECURRING_DUE_INDEX =
  'CREATE INDEX IF NOT EXISTS idx_recurring_due ON recurring_rules (wallet_id, is_active, next_date);';

/** What the database keeps beside the ledger: its own versions, and the units synchronisation last agreed on. */
const SERVICE_SCHEMA_SQL = `
CREATE TABLE IF NOT EXISTS migrations (
  version INTEGER PRIMARY KEY,
  applied_at TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS sync_units (
  path TEXT PRIMARY KEY NOT NULL,
  print TEXT NOT NULL,
  value TEXT NOT NULL
);`;

/** Each wallet is a small double-entry ledger. Money is in whole minor units, dates and times are text. */
export const LEDGER_SCHEMA_SQL = `
CREATE TABLE IF NOT EXISTS app_metadata (
  key TEXT PRIMARY KEY,
  value TEXT NOT NULL,
  updated_at TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS wallet_documents (
  wallet_id TEXT PRIMARY KEY,
  settings_json TEXT NOT NULL,
  budgets_json TEXT NOT NULL,
  categories_json TEXT NOT NULL,
  category_colors_json TEXT NOT NULL,
  updated_at TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS ledger_accounts (
  id TEXT PRIMARY KEY,
  wallet_id TEXT NOT NULL,
  type TEXT NOT NULL CHECK (type IN ('asset', 'liability', 'income', 'expense', 'equity')),
  name TEXT NOT NULL,
  currency TEXT NOT NULL,
  is_visible INTEGER NOT NULL DEFAULT 1,
  color TEXT,
  icon TEXT,
  sort_order INTEGER NOT NULL DEFAULT 0,
  created_at TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS entries (
  id TEXT PRIMARY KEY,
  wallet_id TEXT NOT NULL,
  action_type TEXT NOT NULL CHECK (action_type IN ('spent', 'received', 'moved', 'refunded', 'adjusted')),
  title TEXT NOT NULL,
  occurred_at TEXT NOT NULL,
  memo TEXT,
  recurring_rule_id TEXT,
  occurrence_key TEXT UNIQUE,
  transfer_group_id TEXT,
  linked_wallet_id TEXT,
  status TEXT NOT NULL CHECK (status IN ('posted', 'pending_confirmation', 'projected')),
  auto_generated INTEGER NOT NULL DEFAULT 0,
  revision INTEGER NOT NULL DEFAULT 1,
  created_at TEXT NOT NULL,
  updated_at TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS entry_rate_quotes (
  entry_id TEXT PRIMARY KEY REFERENCES entries(id) ON DELETE CASCADE,
  quote_json TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS entry_rate_details (
  entry_id TEXT PRIMARY KEY REFERENCES entries(id) ON DELETE CASCADE,
  details_json TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS postings (
  id TEXT PRIMARY KEY,
  entry_id TEXT NOT NULL REFERENCES entries(id) ON DELETE CASCADE,
  account_id TEXT NOT NULL REFERENCES ledger_accounts(id),
  amount_minor INTEGER NOT NULL,
  currency TEXT NOT NULL,
  base_amount_minor INTEGER NOT NULL,
  rate_numerator INTEGER NOT NULL DEFAULT 1 CHECK (rate_numerator > 0),
  rate_denominator INTEGER NOT NULL DEFAULT 1 CHECK (rate_denominator > 0),
  rate_source TEXT NOT NULL DEFAULT 'base',
  rate_timestamp TEXT NOT NULL
);
CREATE TABLE IF NOT EXISTS recurring_rules (
  id TEXT PRIMARY KEY,
  details_json TEXT NOT NULL DEFAULT '{}',
  wallet_id TEXT NOT NULL,
  title TEXT NOT NULL,
  source_account_id TEXT NOT NULL REFERENCES ledger_accounts(id),
  target_account_id TEXT NOT NULL REFERENCES ledger_accounts(id),
  amount_minor INTEGER NOT NULL,
  currency TEXT NOT NULL,
  base_amount_minor INTEGER NOT NULL,
  rate_numerator INTEGER NOT NULL DEFAULT 1,
  rate_denominator INTEGER NOT NULL DEFAULT 1,
  frequency TEXT NOT NULL CHECK (${FREQUENCIES}),
  start_date TEXT NOT NULL,
  next_date TEXT NOT NULL,
  last_processed_date TEXT,
  mode TEXT NOT NULL CHECK (mode IN ('auto_post', 'remind_only')),
  is_active INTEGER NOT NULL DEFAULT 1,
  revision INTEGER NOT NULL DEFAULT 1
);
CREATE TABLE IF NOT EXISTS tombstones ${TOMBSTONES};
CREATE INDEX IF NOT EXISTS idx_entries_timeline ON entries (wallet_id, occurred_at, status);
CREATE INDEX IF NOT EXISTS idx_postings_entry ON postings (entry_id);
CREATE INDEX IF NOT EXISTS idx_postings_balance ON postings (account_id, amount_minor);
CREATE INDEX IF NOT EXISTS idx_postings_reporting ON postings (account_id, base_amount_minor);
${RECURRING_DUE_INDEX}`;

/** Creates what is missing and brings tables of earlier versions to this one. Changes nothing in a current database. */
export async function prepareSchema(connection: SqlDatabase, now = new Date().toISOString()): Promise<void> {
  await connection.exec(SERVICE_SCHEMA_SQL + LEDGER_SCHEMA_SQL);
  await addScheduleDetails(connection);
  await upgradeRecurringSchema(connection);
  await upgradeTombstones(connection);
  const latest = await connection.first<{ version: number | null }>('SELECT max(version) AS version FROM migrations');
  if ((latest?.version ?? 0) < SCHEMA_VERSION) {
    await connection.run('INSERT OR IGNORE INTO migrations (version, applied_at) VALUES (?, ?)', [SCHEMA_VERSION, now]);
  }
}

interface Column {
  readonly name: string;
  /** The place in the primary key, from 1; 0 outside it. */
  readonly pk: number;
}

const columnsOf = (connection: SqlDatabase, table: string) => connection.all<Column>(`PRAGMA table_info(${table})`);

async function addScheduleDetails(connection: SqlDatabase): Promise<void> {
  const columns = await columnsOf(connection, 'recurring_rules');
  if (columns.some((column) => column.name === 'details_json')) return;
  await connection.exec("ALTER TABLE recurring_rules ADD COLUMN details_json TEXT NOT NULL DEFAULT '{}'");
}

const CREATE_SCHEDULES =
  /^\s*CREATE\s+TABLE\s+(?:IF\s+NOT\s+EXISTS\s+)?(?:recurring_rules|"recurring_rules"|`recurring_rules`)/i;

/** The first versions knew three frequencies. SQLite cannot change a check, so the table is written anew. */
export async function upgradeRecurringSchema(connection: SqlDatabase): Promise<void> {
  const table = await connection.first<{ sql: string }>(
    "SELECT sql FROM sqlite_master WHERE type = 'table' AND name = 'recurring_rules'",
  );
  if (!table || table.sql.includes("'daily'")) return;
  const columns = (await columnsOf(connection, 'recurring_rules')).map((column) => column.name);
  const creation = table.sql
    .replace(CREATE_SCHEDULES, 'CREATE TABLE recurring_rules_v6')
    .replace("frequency IN ('weekly', 'monthly', 'yearly')", FREQUENCIES);
  const known =
    columns.every((name) => /^[a-z_]+$/.test(name)) && creation.startsWith('CREATE TABLE recurring_rules_v6');
  if (!known || !creation.includes("'daily'")) throw new Error('The recurring storage schema is not supported.');
  const names = columns.map((name) => `"${name}"`).join(', ');
  await connection.transaction(() =>
    connection.exec(`${creation};
      INSERT INTO recurring_rules_v6 (${names}) SELECT ${names} FROM recurring_rules;
      DROP TABLE recurring_rules;
      ALTER TABLE recurring_rules_v6 RENAME TO recurring_rules;
      ${RECURRING_DUE_INDEX}`),
  );
}

/** Deletion records did not name their wallet at first; it is the one that its entry or schedule stands in. */
async function upgradeTombstones(connection: SqlDatabase): Promise<void> {
  const columns = await columnsOf(connection, 'tombstones');
  const walletColumn = columns.find((column) => column.name === 'wallet_id');
  if (walletColumn?.pk === 1) return;
  if (!walletColumn) await connection.exec('ALTER TABLE tombstones ADD COLUMN wallet_id TEXT');
  const fields = 'entity_type, entity_id, deleted_at, revision, device_id';
  await connection.transaction(() =>
    connection.exec(`CREATE TABLE tombstones_v4 ${TOMBSTONES};
      INSERT OR REPLACE INTO tombstones_v4 (wallet_id, ${fields})
        SELECT owner, ${fields} FROM (
          SELECT coalesce(
            wallet_id,
            (SELECT entries.wallet_id FROM entries WHERE entries.id = entity_id),
            (SELECT recurring_rules.wallet_id FROM recurring_rules WHERE recurring_rules.id = entity_id),
            (SELECT wallet_documents.wallet_id FROM wallet_documents LIMIT 1)
          ) AS owner, ${fields} FROM tombstones
        ) WHERE owner IS NOT NULL;
      DROP TABLE tombstones;
      ALTER TABLE tombstones_v4 RENAME TO tombstones;`),
  );
}
