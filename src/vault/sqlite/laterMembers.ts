import { deletionName } from '../../ledger/deletionName';
import type { Tombstone, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { APP_METADATA, deleteRows, insertRows, type MetadataRow, replacing } from './rows';
import { laterMembers, TOMBSTONE_PLACES, WALLET_PLACES } from './storedFields';

/** What a later version keeps on a wallet and on its deletion records, whose tables have no place for it. */
interface LaterMembers {
  readonly wallet: object;
  /** By the names of the deletion records. */
  readonly tombstones: readonly (readonly [name: string, members: object])[];
}

export const laterMembersKey = (walletId: string) => `wallet-later-members:${walletId}`;

export async function writeLaterMembers(connection: SqlDatabase, wallet: Wallet): Promise<void> {
  const { walletId, updatedAt } = wallet.settings;
  const key = laterMembersKey(walletId);
  const members: LaterMembers = {
    wallet: laterMembers(wallet, WALLET_PLACES),
    tombstones: wallet.tombstones.flatMap((record) => {
      const later = laterMembers(record, TOMBSTONE_PLACES);
      return isEmpty(later) ? [] : [[deletionName(record), later] as const];
    }),
  };
  if (isEmpty(members.wallet) && members.tombstones.length === 0) {
    await deleteRows(connection, APP_METADATA, 'key', [key]);
  } else {
    const row = { key, value: JSON.stringify(members), updatedAt };
    await insertRows(connection, APP_METADATA, [row], replacing(APP_METADATA, 'key'));
  }
}

/** Puts them back on a wallet that was read. */
export async function withLaterMembers(connection: SqlDatabase, wallet: Wallet): Promise<Wallet> {
  const row = await connection.first<Pick<MetadataRow, 'value'>>('SELECT value FROM app_metadata WHERE key = ?', [
    laterMembersKey(wallet.settings.walletId),
  ]);
  if (!row) return wallet;
  const members: LaterMembers = JSON.parse(row.value);
  const ofTombstones = new Map(members.tombstones);
  const tombstones = wallet.tombstones.map(
    (record): Tombstone => ({ ...record, ...ofTombstones.get(deletionName(record)) }),
  );
  return { ...wallet, tombstones, ...members.wallet };
}

const isEmpty = (members: object) => Object.keys(members).length === 0;
