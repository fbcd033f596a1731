import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { entropyToMnemonic, validateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { assertTextByteLimit, BACKUP_CONTAINER_ALLOWANCE_BYTES, SEAL_BYTES } from '../ledger/limits';
import { secureRandomBytes, secureRandomUUID } from '../platform/crypto';
import { deriveArgon2idKey } from './crypto/argon2';
import { openChunk, sealChunk, sealingContext } from './crypto/chunks';
import { bytesFromHex } from './crypto/hex';
import { normalizedPhrase } from './normalizedPhrase';
import { assertNewPassphrase, loadPassphraseRules } from './passphrase';

/** The vault's one secret: it encrypts everything, directly or through subkeys. Whoever holds it wipes it. */
export type DataKey = Uint8Array & { readonly use: 'data' };

/** The cost of turning the passphrase into a key. */
export interface KdfParams {
  readonly algorithm: 'argon2id';
  readonly memoryKiB: number;
  readonly iterations: number;
  readonly parallelism: number;
  readonly keyLength: 32;
}

/**
 * Holds the data key twice, sealed under the passphrase and under the recovery phrase. It is no secret: every backup
 * carries it, so that either of the two opens the backup anywhere.
 */
export interface VaultHeader {
  readonly format: 'quonda-vault';
  readonly version: 2;
  readonly vaultId: string;
  readonly passwordSalt: string;
  readonly kdf: KdfParams;
  readonly passwordKey: string;
  readonly recoveryKey: string;
  readonly recoveryWords: 12;
  readonly createdAt: string;
}

export interface VaultKeys {
  readonly dataKey: DataKey;
  readonly header: VaultHeader;
  readonly recoveryPhrase: string;
}

export const DEFAULT_KDF: KdfParams = {
  algorithm: 'argon2id',
  memoryKiB: 19456,
  iterations: 2,
  parallelism: 1,
  keyLength: 32,
};

/** Bounds the work that the header of a foreign file can demand. */
const KDF_MAXIMA = { memoryKiB: 131072, iterations: 8, parallelism: 4 } as const;

const MAX_HEADER_BYTES = BACKUP_CONTAINER_ALLOWANCE_BYTES / 2;
const DATA_KEY_BYTES = 32;
const SALT_BYTES = 16;
const RECOVERY_ENTROPY_BYTES = 16;
const RECOVERY_WORDS = 12;

export async function createVaultKeys(passphrase: string, userInputs: readonly string[] = []): Promise<VaultKeys> {
  await assertAcceptable(passphrase, userInputs);
  const dataKey = secureRandomBytes(DATA_KEY_BYTES) as DataKey;
  const recoveryPhrase = prepareRecoveryPhrase();
  try {
    return { dataKey, header: await newHeader(dataKey, passphrase, recoveryPhrase), recoveryPhrase };
  } catch (error) {
    dataKey.fill(0);
    throw error;
  }
}

/** A wrong passphrase rejects with the failure of the decryption. The caller words it. */
export async function unlockWithPassphrase(header: VaultHeader, passphrase: string): Promise<DataKey> {
  validateVaultHeader(header);
  assertPassphraseLength(passphrase);
  const wrappingKey = await deriveArgon2idKey(passphrase, bytesFromHex(header.passwordSalt), header.kdf);
  return unwrap(wrappingKey, header.passwordKey, wrapContext(header.vaultId, 'passphrase'));
}

/** A wrong phrase rejects with the failure of the decryption, unless it can't be a recovery phrase at all. */
export async function unlockWithRecovery(header: VaultHeader, phrase: string): Promise<DataKey> {
  validateVaultHeader(header);
  const normalized = normalizedPhrase(phrase);
  if (normalized.split(' ').length !== RECOVERY_WORDS || !validateMnemonic(normalized, wordlist)) {
    throw new Error('Enter your 12-word recovery phrase.');
  }
  return unwrap(recoveryWrappingKey(normalized), header.recoveryKey, wrapContext(header.vaultId, 'recovery'));
}

/** The caller has proved the current passphrase. The recovery phrase stays. */
export async function changeVaultPassphrase(
  header: VaultHeader,
  dataKey: DataKey,
  newPassphrase: string,
  userInputs: readonly string[] = [],
): Promise<VaultHeader> {
  validateVaultHeader(header);
  await assertAcceptable(newPassphrase, userInputs);
  return { ...header, ...(await wrapUnderPassphrase(header.vaultId, dataKey, newPassphrase, DEFAULT_KDF)) };
}

export function isWeakerKdf(kdf: KdfParams, target: KdfParams = DEFAULT_KDF): boolean {
  return kdf.memoryKiB < target.memoryKiB || kdf.iterations < target.iterations;
}

/** Seals the data key under the same passphrase at a higher cost. Nothing becomes cheaper by it. */
export async function strengthenPassphraseKey(
  header: VaultHeader,
  dataKey: DataKey,
  passphrase: string,
  target: KdfParams = DEFAULT_KDF,
): Promise<VaultHeader> {
  validateVaultHeader(header);
  assertPassphraseLength(passphrase);
  const kdf = {
    ...target,
    memoryKiB: Math.max(header.kdf.memoryKiB, target.memoryKiB),
    iterations: Math.max(header.kdf.iterations, target.iterations),
  };
  return { ...header, ...(await wrapUnderPassphrase(header.vaultId, dataKey, passphrase, kdf)) };
}

/** Twelve English words of 128 random bits. They open a vault once `rewrapRecoveryKey` has put them in its header. */
export function prepareRecoveryPhrase(): string {
  const entropy = secureRandomBytes(RECOVERY_ENTROPY_BYTES);
  const phrase = entropyToMnemonic(entropy, wordlist);
  entropy.fill(0);
  return phrase;
}

export async function rewrapRecoveryKey(header: VaultHeader, dataKey: DataKey, phrase: string): Promise<VaultHeader> {
  validateVaultHeader(header);
  const recoveryKey = await wrapUnderRecovery(header.vaultId, dataKey, phrase);
  return { ...header, recoveryWords: RECOVERY_WORDS, recoveryKey };
}

/** Headers come from storage, backups and the cloud: every use begins here. Unknown fields are kept. */
export function validateVaultHeader(value: unknown): asserts value is VaultHeader {
  const header = value as Partial<Record<keyof VaultHeader, unknown>> | null | undefined;
  const supported =
    header?.format === 'quonda-vault' &&
    header.version === 2 &&
    typeof header.vaultId === 'string' &&
    header.vaultId.length >= 16 &&
    header.vaultId.length <= 512 &&
    isLowerHex(header.passwordSalt, 2 * SALT_BYTES) &&
    header.recoveryWords === RECOVERY_WORDS &&
    typeof header.createdAt === 'string';
  if (!supported) throw new Error('The vault header is not supported.');
  assertTextByteLimit(JSON.stringify(header), MAX_HEADER_BYTES, 'The vault header is too large.');
  if (!isAffordableKdf(header.kdf)) throw new Error('The vault uses unsupported key-derivation parameters.');
  if (!isWrappedKey(header.passwordKey) || !isWrappedKey(header.recoveryKey)) {
    throw new Error('The encrypted data envelope is malformed.');
  }
}

function isAffordableKdf(value: unknown): boolean {
  const kdf = value as Partial<Record<keyof KdfParams, unknown>> | null | undefined;
  const costs = ['memoryKiB', 'iterations', 'parallelism'] as const;
  return (
    kdf?.algorithm === 'argon2id' &&
    kdf.keyLength === DEFAULT_KDF.keyLength &&
    costs.every((cost) => isWholeBetween(kdf[cost], DEFAULT_KDF[cost], KDF_MAXIMA[cost]))
  );
}

function isWholeBetween(value: unknown, least: number, most: number): boolean {
  return Number.isInteger(value) && (value as number) >= least && (value as number) <= most;
}

function isWrappedKey(value: unknown): boolean {
  return isLowerHex(value, 2 * (DATA_KEY_BYTES + SEAL_BYTES));
}

function isLowerHex(value: unknown, digits: number): boolean {
  return typeof value === 'string' && value.length === digits && /^[0-9a-f]*$/.test(value);
}

async function newHeader(dataKey: DataKey, passphrase: string, recoveryPhrase: string): Promise<VaultHeader> {
  const vaultId = secureRandomUUID();
  return {
    format: 'quonda-vault',
    version: 2,
    vaultId,
    ...(await wrapUnderPassphrase(vaultId, dataKey, passphrase, DEFAULT_KDF)),
    recoveryKey: await wrapUnderRecovery(vaultId, dataKey, recoveryPhrase),
    recoveryWords: RECOVERY_WORDS,
    createdAt: new Date().toISOString(),
  };
}

async function assertAcceptable(newPassphrase: string, userInputs: readonly string[]): Promise<void> {
  await loadPassphraseRules();
  assertNewPassphrase(newPassphrase, userInputs);
  assertPassphraseLength(newPassphrase);
}

function assertPassphraseLength(passphrase: string): void {
  if (passphrase.length === 0 || passphrase.length > 1024) throw new Error('The passphrase length is not valid.');
}

async function wrapUnderPassphrase(
  vaultId: string,
  dataKey: DataKey,
  passphrase: string,
  kdf: KdfParams,
): Promise<Pick<VaultHeader, 'passwordSalt' | 'kdf' | 'passwordKey'>> {
  const salt = secureRandomBytes(SALT_BYTES);
  const wrappingKey = await deriveArgon2idKey(passphrase, salt, kdf);
  const passwordKey = await wrap(wrappingKey, dataKey, wrapContext(vaultId, 'passphrase'));
  return { passwordSalt: bytesToHex(salt), kdf, passwordKey };
}

function wrapUnderRecovery(vaultId: string, dataKey: DataKey, phrase: string): Promise<string> {
  return wrap(recoveryWrappingKey(normalizedPhrase(phrase)), dataKey, wrapContext(vaultId, 'recovery'));
}

/** No slow derivation here: 128 random bits can't be guessed. */
function recoveryWrappingKey(normalized: string): Uint8Array {
  return sha256(utf8ToBytes(normalized));
}

/** A wrap opens only in its own slot of its own vault's header. */
function wrapContext(vaultId: string, secret: 'passphrase' | 'recovery'): string {
  return sealingContext(vaultId, secret, 'wrap-v1');
}

async function wrap(wrappingKey: Uint8Array, dataKey: DataKey, context: string): Promise<string> {
  try {
    return bytesToHex(await sealChunk(wrappingKey, dataKey, context));
  } finally {
    wrappingKey.fill(0);
  }
}

async function unwrap(wrappingKey: Uint8Array, wrapped: string, context: string): Promise<DataKey> {
  try {
    return (await openChunk(wrappingKey, bytesFromHex(wrapped), context)) as DataKey;
  } finally {
    wrappingKey.fill(0);
  }
}
