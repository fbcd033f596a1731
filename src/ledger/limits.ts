/** How much a vault, a wallet and a backup file can hold. */
import type { Wallet } from './types';

/** Plain bytes sealed in each chunk of a sealed stream, and the nonce and tag that sealing adds to each. */
export const CHUNK_BYTES = 1_048_576;
export const SEAL_BYTES = 28;

export const MAX_BACKUP_BYTES = 100 * 1_048_576;
/** Room kept in a backup file for the archive and the header around the sealed payload. */
export const BACKUP_CONTAINER_ALLOWANCE_BYTES = 16_384;
export const MAX_PORTABLE_PAYLOAD_BYTES = plainBytesThatSealInto(MAX_BACKUP_BYTES - BACKUP_CONTAINER_ALLOWANCE_BYTES);

export const VAULT_LIMITS = {
  wallets: 100,
  /** Entries, and likewise schedules, of all wallets together. */
  transactions: 100_000,
  recurringEntries: 100_000,
  rulesPerWallet: 10_000,
  budgetsPerWallet: 10_000,
  categoriesPerKind: 10_000,
  pricesPerRule: 10_000,
  tombstonesPerWallet: 100_000,
} as const;

/** Also judges wallets that nothing has validated yet, so it trusts no list to be one. */
export function assertWalletCapacity(wallets: unknown): void {
  if (!Array.isArray(wallets) || wallets.length === 0) throw new Error('The backup has no wallets.');
  if (wallets.length > VAULT_LIMITS.wallets) {
    throw new Error('A vault can contain at most 100 wallets. No changes were saved.');
  }
  let entries = 0;
  let schedules = 0;
  for (const wallet of wallets as readonly (Partial<Wallet> | null | undefined)[]) {
    const { transactions, recurringEntries, budgets } = wallet ?? {};
    if (!Array.isArray(transactions) || !Array.isArray(recurringEntries) || !Array.isArray(budgets)) {
      throw new Error('The backup contains an invalid wallet.');
    }
    entries += transactions.length;
    schedules += recurringEntries.length;
    if (entries > VAULT_LIMITS.transactions || schedules > VAULT_LIMITS.recurringEntries) {
      throw new Error('The vault exceeds its supported record capacity. No changes were saved.');
    }
    if (exceedsWalletLimits(wallet as Wallet)) {
      throw new Error('The wallet exceeds its supported collection capacity. No changes were saved.');
    }
  }
}

/** The number of bytes of the text in UTF-8, counted without encoding it: backups reach 100 MB. */
export function utf8ByteLength(text: string): number {
  let bytes = text.length;
  for (let index = 0; index < text.length; index += 1) {
    const unit = text.charCodeAt(index);
    if (unit < 0x80) continue;
    if (unit < 0x800) {
      bytes += 1;
    } else if (isHighSurrogate(unit) && isLowSurrogate(text.charCodeAt(index + 1))) {
      bytes += 2; // four bytes for the pair, two of them counted as units
      index += 1;
    } else {
      bytes += 2;
    }
  }
  return bytes;
}

export function assertTextByteLimit(
  text: string,
  limitBytes: number,
  message = 'This backup is larger than Quonda supports.',
): void {
  if (text.length * 3 <= limitBytes) return;
  if (text.length > limitBytes || utf8ByteLength(text) > limitBytes) throw new Error(message);
}

function exceedsWalletLimits(wallet: Wallet): boolean {
  return (
    wallet.recurringEntries.length > VAULT_LIMITS.rulesPerWallet ||
    wallet.budgets.length > VAULT_LIMITS.budgetsPerWallet ||
    (wallet.tombstones?.length ?? 0) > VAULT_LIMITS.tombstonesPerWallet ||
    (wallet.categories?.income?.length ?? 0) > VAULT_LIMITS.categoriesPerKind ||
    (wallet.categories?.expense?.length ?? 0) > VAULT_LIMITS.categoriesPerKind ||
    wallet.recurringEntries.some((rule) => (rule?.priceChanges?.length ?? 0) > VAULT_LIMITS.pricesPerRule)
  );
}

function plainBytesThatSealInto(bytes: number): number {
  const sealedChunk = CHUNK_BYTES + SEAL_BYTES;
  return Math.floor(bytes / sealedChunk) * CHUNK_BYTES + Math.max(0, (bytes % sealedChunk) - SEAL_BYTES);
}

const isHighSurrogate = (unit: number) => unit >= 0xd800 && unit <= 0xdbff;
const isLowSurrogate = (unit: number) => unit >= 0xdc00 && unit <= 0xdfff;
