import { nextRevision } from '../../ledger/entryFields';
import type { Tombstone, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { insertRows, selectRows, TOMBSTONES } from './rows';

const ON_CONFLICT = 'ON CONFLICT (wallet_id, entity_type, entity_id) DO UPDATE SET';
const HIGHER_REVISION = 'revision = max(revision, excluded.revision)';
const REPLACE_OLDER = `${ON_CONFLICT}
  deleted_at = iif(excluded.revision >= revision, excluded.deleted_at, deleted_at),
  device_id = iif(excluded.revision >= revision, excluded.device_id, device_id),
  ${HIGHER_REVISION}`;
const REPLACE_ALWAYS = `${ON_CONFLICT} deleted_at = excluded.deleted_at, device_id = excluded.device_id, ${HIGHER_REVISION}`;

const keyOf = ({ walletId, entityType, entityId }: Tombstone) => `${walletId}/${entityType}/${entityId}`;

/** Stores the wallet's own deletion records, and removes those of entries and schedules that have come back. */
export async function writeDeletionRecords(connection: SqlDatabase, wallet: Wallet): Promise<void> {
  const { walletId } = wallet.settings;
  const stored = await selectRows(connection, TOMBSTONES, 'WHERE wallet_id = ?', [walletId]);
  const own = wallet.tombstones.map((record) => ({ ...record, walletId: record.walletId ?? walletId }));
  await insertRows(connection, TOMBSTONES, withoutStored(own, stored), REPLACE_OLDER);
  await removeRevived(connection, wallet, stored, new Set(own.map(keyOf)));
}

function withoutStored(records: readonly Tombstone[], stored: readonly Tombstone[]): Tombstone[] {
  const storedByKey = new Map(stored.map((record) => [keyOf(record), record]));
  return records.filter((record) => {
    const known = storedByKey.get(keyOf(record));
    if (!known || known.revision < record.revision) return true;
    const same = known.deletedAt === record.deletedAt && known.deviceId === record.deviceId;
    return known.revision === record.revision && !same;
  });
}

/** A restored backup brings a record back without a word about its deletion; the next sync would delete it again. */
async function removeRevived(
  connection: SqlDatabase,
  wallet: Wallet,
  stored: readonly Tombstone[],
  ownKeys: ReadonlySet<string>,
): Promise<void> {
  const forgotten = stored.filter((record) => !ownKeys.has(keyOf(record)));
  if (forgotten.length === 0) return;
  const live = {
    entry: new Set(wallet.transactions.map((entry) => entry.id)),
    recurring_rule: new Set(wallet.recurringEntries.map((rule) => rule.id)),
    account: new Set<string>(),
  };
  for (const { walletId, entityType, entityId } of forgotten) {
    if (!live[entityType].has(entityId)) continue;
    const sql = 'DELETE FROM tombstones WHERE wallet_id = ? AND entity_type = ? AND entity_id = ?';
    await connection.run(sql, [walletId, entityType, entityId]);
  }
}

/** Records that the store deletes itself, because they are no longer in the wallet. */
export function recordDeletions(
  connection: SqlDatabase,
  deletion: Pick<Tombstone, 'walletId' | 'entityType' | 'deletedAt' | 'deviceId'>,
  records: readonly { readonly id: string; readonly revision?: number }[],
): Promise<void> {
  const tombstones = records.map((record) => ({ ...deletion, entityId: record.id, revision: nextRevision(record) }));
  return insertRows(connection, TOMBSTONES, tombstones, REPLACE_ALWAYS);
}
