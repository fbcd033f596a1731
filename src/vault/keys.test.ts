import { beforeAll, describe, expect, test } from 'vitest';
import {
  changeVaultPassphrase,
  createVaultKeys,
  DEFAULT_KDF,
  isWeakerKdf,
  prepareRecoveryPhrase,
  rewrapRecoveryKey,
  strengthenPassphraseKey,
  unlockWithPassphrase,
  unlockWithRecovery,
  type VaultHeader,
  type VaultKeys,
  validateVaultHeader,
} from './keys';

const PASSPHRASE = 'violet harbour tractor crème';
let keys: VaultKeys;
let header: VaultHeader;

beforeAll(async () => {
  keys = await createVaultKeys(PASSPHRASE);
  header = keys.header;
});

test('the passphrase opens the vault in either composition', async () => {
  expect(await unlockWithPassphrase(header, PASSPHRASE.normalize('NFC'))).toEqual(keys.dataKey);
  expect(await unlockWithPassphrase(header, PASSPHRASE.normalize('NFD'))).toEqual(keys.dataKey);
  await expect(unlockWithPassphrase(header, 'violet harbour tractor creme')).rejects.toThrow();
});

test('the recovery phrase opens the vault however it was written down', async () => {
  const words = keys.recoveryPhrase.split(' ');
  for (const typed of [
    `\n ${words.join('\t\n ').toUpperCase()} `,
    words.map((word, index) => `${index + 1}. ${word}`).join('\n'),
    words.join('،'),
    `\u200e${words.join(', ')}\u200f.`,
  ]) {
    expect(await unlockWithRecovery(header, typed)).toEqual(keys.dataKey);
  }
  await expect(unlockWithRecovery(header, prepareRecoveryPhrase())).rejects.toThrow();
});

test.each([
  ['eleven words', `${'abandon '.repeat(10)}about`],
  ['a wrong checksum', 'abandon '.repeat(12)],
  ['fifteen valid words', `${'abandon '.repeat(14)}address`],
  ['a word from no list', `quonda ${'abandon '.repeat(10)}about`],
])('%s are no recovery phrase', async (_, phrase) => {
  await expect(unlockWithRecovery(header, phrase)).rejects.toThrow('Enter your 12-word recovery phrase.');
});

test('an impossible passphrase is refused before the slow derivation', async () => {
  for (const passphrase of ['', 'x'.repeat(1025)]) {
    await expect(unlockWithPassphrase(header, passphrase)).rejects.toThrow('The passphrase length is not valid.');
  }
  await expect(createVaultKeys('')).rejects.toThrow('Use at least 12 characters');
});

test('a wrap opens only in its own slot of its own vault', async () => {
  const swapped = { ...header, passwordKey: header.recoveryKey, recoveryKey: header.passwordKey };
  const moved = { ...header, vaultId: 'another-vault-of-mine' };
  for (const forged of [swapped, moved]) {
    await expect(unlockWithPassphrase(forged, PASSPHRASE)).rejects.toThrow();
    await expect(unlockWithRecovery(forged, keys.recoveryPhrase)).rejects.toThrow();
  }
});

describe('new secrets', () => {
  test('a changed passphrase replaces the old one and leaves the recovery phrase', async () => {
    const strong = { ...header, kdf: { ...DEFAULT_KDF, memoryKiB: 65536 } };
    const changed = await changeVaultPassphrase(strong, keys.dataKey, 'copper ladder ocean whistle');
    expect(changed.kdf).toEqual(DEFAULT_KDF);
    expect(changed.passwordSalt).not.toBe(header.passwordSalt);
    expect(await unlockWithPassphrase(changed, 'copper ladder ocean whistle')).toEqual(keys.dataKey);
    expect(await unlockWithRecovery(changed, keys.recoveryPhrase)).toEqual(keys.dataKey);
    await expect(unlockWithPassphrase(changed, PASSPHRASE)).rejects.toThrow();
  });

  test('strengthening keeps the passphrase and lowers no cost', async () => {
    const slower = { ...header, kdf: { ...DEFAULT_KDF, iterations: 3 } };
    const target = { ...DEFAULT_KDF, memoryKiB: 20480 };
    expect(isWeakerKdf(header.kdf)).toBe(false);
    expect(isWeakerKdf(slower.kdf, target)).toBe(true);
    const stronger = await strengthenPassphraseKey(slower, keys.dataKey, PASSPHRASE, target);
    expect(stronger.kdf).toEqual({ ...DEFAULT_KDF, memoryKiB: 20480, iterations: 3 });
    expect(await unlockWithPassphrase(stronger, PASSPHRASE)).toEqual(keys.dataKey);
  });

  test('a new recovery phrase replaces the old one and leaves the passphrase', async () => {
    const phrase = prepareRecoveryPhrase();
    const rewrapped = await rewrapRecoveryKey({ ...header, hint: 'kept' } as VaultHeader, keys.dataKey, phrase);
    expect(rewrapped).toEqual({ ...header, hint: 'kept', recoveryKey: rewrapped.recoveryKey });
    expect(await unlockWithRecovery(rewrapped, phrase)).toEqual(keys.dataKey);
    await expect(unlockWithRecovery(rewrapped, keys.recoveryPhrase)).rejects.toThrow();
  });
});

describe('the header of a foreign file', () => {
  const unsupported = 'The vault header is not supported.';
  const costly = 'The vault uses unsupported key-derivation parameters.';
  const malformed = 'The encrypted data envelope is malformed.';
  const withKdf = (change: object) => ({ kdf: { ...DEFAULT_KDF, ...change } });

  test.each<[object, string]>([
    [{ format: 'quonda-backup' }, unsupported],
    [{ version: 3 }, unsupported],
    [{ vaultId: 'fifteen-letters' }, unsupported],
    [{ passwordSalt: 'A'.repeat(32) }, unsupported],
    [{ passwordSalt: `${'a'.repeat(32)}\n` }, unsupported],
    [{ recoveryWords: 24 }, unsupported],
    [{ createdAt: undefined }, unsupported],
    [{ kdf: undefined }, costly],
    [withKdf({ algorithm: 'argon2i' }), costly],
    [withKdf({ memoryKiB: 19455 }), costly],
    [withKdf({ memoryKiB: 131073 }), costly],
    [withKdf({ memoryKiB: 19456.5 }), costly],
    [withKdf({ memoryKiB: '19456' }), costly],
    [withKdf({ iterations: 1 }), costly],
    [withKdf({ iterations: 9 }), costly],
    [withKdf({ parallelism: 0 }), costly],
    [withKdf({ parallelism: 5 }), costly],
    [withKdf({ keyLength: 16 }), costly],
    [{ passwordKey: 'a'.repeat(118) }, malformed],
    [{ recoveryKey: 'A'.repeat(120) }, malformed],
  ])('with %j is refused', (change, message) => {
    expect(() => validateVaultHeader({ ...header, ...change })).toThrow(message);
  });

  test('may cost up to the accepted maxima', () => {
    const dearest = withKdf({ memoryKiB: 131072, iterations: 8, parallelism: 4 });
    expect(() => validateVaultHeader({ ...header, ...dearest })).not.toThrow();
  });

  test('takes at most 8192 bytes of UTF-8', () => {
    const free = 8192 - JSON.stringify({ ...header, note: '' }).length;
    const note = 'é'.repeat(Math.floor(free / 2)) + 'x'.repeat(free % 2);
    expect(() => validateVaultHeader({ ...header, note })).not.toThrow();
    expect(() => validateVaultHeader({ ...header, note: `${note}x` })).toThrow('The vault header is too large.');
  });

  test('gives the same key or none after any change of one character', async () => {
    const text = JSON.stringify(header);
    for (let index = 0; index < text.length; index += 1) {
      for (const character of ['0', 'f', '"']) {
        const changed = text.slice(0, index) + character + text.slice(index + 1);
        const dataKey = await openHeader(changed, keys.recoveryPhrase);
        if (dataKey) expect(dataKey).toEqual(keys.dataKey);
      }
    }
  });

  async function openHeader(text: string, phrase: string): Promise<Uint8Array | undefined> {
    try {
      return await unlockWithRecovery(JSON.parse(text), phrase);
    } catch {
      return undefined;
    }
  }
});
