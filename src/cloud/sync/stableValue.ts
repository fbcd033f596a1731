import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createPacer } from '../../platform/pacer';

/** They tell when or how often something changed, not what it holds. */
export const SYNC_VOLATILE_KEYS: ReadonlySet<string> = new Set([
  'revision',
  'financialRevision',
  'createdAt',
  'updatedAt',
  'savedAt',
  'activeWalletId',
  'wallet',
  'lastProcessedDate',
]);

/** JSON text that is the same for two values which hold the same for synchronisation. */
export function stableSyncValue(value: unknown): string {
  if (value === undefined) return 'undefined'; // no JSON text equals it
  return stableText(value);
}

export function sameForSync(first: unknown, second: unknown): boolean {
  return first === second || stableSyncValue(first) === stableSyncValue(second);
}

/** One of two values where either would do: every device takes the same. */
export function firstInOrder<Value>(first: Value, second: Value): Value {
  return stableSyncValue(first) <= stableSyncValue(second) ? first : second;
}

/** Works in turns, because the value can be a whole wallet. */
export async function syncFingerprint(value: unknown): Promise<string> {
  const pace = createPacer();
  const digest = sha256.create();
  for (const piece of textPieces(value, DEPTH_OF_RECORDS)) {
    digest.update(utf8ToBytes(piece));
    await pace();
  }
  return bytesToHex(digest.digest());
}

/** Records stand in the lists of a wallet, and up to three wallets in a conflict. */
const DEPTH_OF_RECORDS = 3;

function* textPieces(value: unknown, depth: number): Generator<string> {
  if (value === undefined) return yield 'undefined';
  if (depth === 0 || typeof value !== 'object' || value === null) return yield stableText(value);
  let separator = '';
  yield Array.isArray(value) ? '[' : '{';
  for (const [key, member] of Array.isArray(value) ? value.entries() : stableMembers(value)) {
    yield typeof key === 'string' ? `${separator}${JSON.stringify(key)}:` : separator;
    separator = ',';
    yield* textPieces(member ?? null, depth - 1);
  }
  yield Array.isArray(value) ? ']' : '}';
}

function stableText(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(stableText).join(',')}]`;
  if (typeof value !== 'object' || value === null) return JSON.stringify(value) ?? 'null';
  return `{${stableMembers(value)
    .map(([key, member]) => `${JSON.stringify(key)}:${stableText(member)}`)
    .join(',')}}`;
}

function stableMembers(value: object): [string, unknown][] {
  return Object.entries(value)
    .filter(([key, member]) => member !== undefined && !SYNC_VOLATILE_KEYS.has(key))
    .sort(([a], [b]) => (a < b ? -1 : 1));
}
