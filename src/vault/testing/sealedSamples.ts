/*
 * Opens a fixed set of sealed data with the current code and returns what came out, for a test to
 * compare with SAMPLE_CONTENTS. One vault header ties the set together: the passphrase and the
 * recovery phrase each unlock a data key from it, and the key from the passphrase then opens a
 * record, a file and a receipt. Nothing is sealed here, so a change that alters sealing and
 * opening in the same way, and would pass a round trip, still fails on these bytes.
 */
import { base64ToBytes } from '../../platform/base64';
import { openReceipt } from '../files/receiptObjects';
import { openSealedFile, readSealedFile } from '../files/sealedFile';
import { unlockWithPassphrase, unlockWithRecovery, type VaultHeader } from '../keys';
import { openJson } from '../recordCipher';

/**
 * Sealed once and kept. Every target must open them for as long as there are vaults and backups: when a change breaks
 * them, the change is wrong, not the samples.
 */
const samples = {
  passphrase: 'violet harbour tractor crème',
  recoveryPhrase: 'physical butter model similar spatial chair donor control weird other inform romance',
  header: {
    format: 'quonda-vault',
    version: 2,
    vaultId: 'f7e116c4-1bc0-4697-9062-80a78396bf32',
    passwordSalt: '39186816babd0851f18f8db0beabd811',
    kdf: { algorithm: 'argon2id', memoryKiB: 19456, iterations: 2, parallelism: 1, keyLength: 32 },
    passwordKey:
      '7a49449c5ca50b673c8999319e5a32916e7de809416611a0128fbc65919c05f27a858971633660badfb77dd23da4262083f8a1f8bfbac6ff597813d9',
    recoveryKey:
      '0c9e5fd41580d2846d4c0c4772ff45e57df779e24a23c7f705725b91a298f97462d8fbbb6e6936d77ddf09f1518a1dfa80e79fef8c9ecdc225930fc8',
    recoveryWords: 12,
    createdAt: '2027-01-01T02:35:02.586Z',
  } satisfies VaultHeader,
  record: [
    'e7bf67c31e96535114d8fed88ba60cb479f2b4e921938db28b3e0e1cd4086a6620e7c5505a42c8e820955bd17d6832acf0c7',
    '4dbf5bae57760cca4b',
  ].join(''),
  file: [
    'UEsDBBQACAAAAAAAIQAAAAAAAAAAAAAAAAALAAAAaGVhZGVyLmpzb257ImZvcm1hdCI6InNhbXBsZSIsImhlYWRlciI6eyJmb3Jt',
    'YXQiOiJxdW9uZGEtdmF1bHQiLCJ2ZXJzaW9uIjoyLCJ2YXVsdElkIjoiZjdlMTE2YzQtMWJjMC00Njk3LTkwNjItODBhNzgzOTZi',
    'ZjMyIiwicGFzc3dvcmRTYWx0IjoiMzkxODY4MTZiYWJkMDg1MWYxOGY4ZGIwYmVhYmQ4MTEiLCJrZGYiOnsiYWxnb3JpdGhtIjoi',
    'YXJnb24yaWQiLCJtZW1vcnlLaUIiOjE5NDU2LCJpdGVyYXRpb25zIjoyLCJwYXJhbGxlbGlzbSI6MSwia2V5TGVuZ3RoIjozMn0s',
    'InBhc3N3b3JkS2V5IjoiN2E0OTQ0OWM1Y2E1MGI2NzNjODk5OTMxOWU1YTMyOTE2ZTdkZTgwOTQxNjYxMWEwMTI4ZmJjNjU5MTlj',
    'MDVmMjdhODU4OTcxNjMzNjYwYmFkZmI3N2RkMjNkYTQyNjIwODNmOGExZjhiZmJhYzZmZjU5NzgxM2Q5IiwicmVjb3ZlcnlLZXki',
    'OiIwYzllNWZkNDE1ODBkMjg0NmQ0YzBjNDc3MmZmNDVlNTdkZjc3OWUyNGEyM2M3ZjcwNTcyNWI5MWEyOThmOTc0NjJkOGZiYmI2',
    'ZTY5MzZkNzdkZGYwOWYxNTE4YTFkZmE4MGU3OWZlZjhjOWVjZGMyMjU5MzBmYzgiLCJyZWNvdmVyeVdvcmRzIjoxMiwiY3JlYXRl',
    'ZEF0IjoiMjAyNy0wMS0wMVQwMjozNTowMi41ODZaIn0sImNodW5rIjoxMDQ4NTc2LCJjaXBoZXIiOiJhZXMtMjU2LWdjbSIsInNh',
    'bHQiOiI0NjlmZjFmMTdiODU5YzgyMTQzNjlhMjk5ZjA2NGU1ZTkwYmIwZjdiOGE5NDY3YzI5MzJlNzUxZGY2ZWJiYTlkIn1QSwcI',
    'aJwe/MECAADBAgAAUEsDBBQACAAAAAAAIQAAAAAAAAAAAAAAAAALAAAAcGF5bG9hZC5lbmM6O3fWw7SCMB5bB1VdVwSdpFlWSZKh',
    'jI3ZbJ2vaSMLufVuZ4ELsj1YUEsHCFkOGVMoAAAAKAAAAFBLAQIUABQACAAAAAAAIQBonB78wQIAAMECAAALAAAAAAAAAAAAAAAA',
    'AAAAAABoZWFkZXIuanNvblBLAQIUABQACAAAAAAAIQBZDhlTKAAAACgAAAALAAAAAAAAAAAAAAAAAPoCAABwYXlsb2FkLmVuY1BL',
    'BQYAAAAAAgACAHIAAABbAwAAAAA=',
  ].join(''),
  receiptRef: {
    id: 'receipt',
    name: 'Café.pdf',
    mimeType: 'application/pdf',
    size: 14,
    sha256: '1f4e92ad699033edd12e4b52a4b6615f4b00c2e214d68110d872a0fe005ba733',
  } as const,
  receiptObject: [
    'UEsDBBQACAAAAAAAIQAAAAAAAAAAAAAAAAALAAAAaGVhZGVyLmpzb257ImZvcm1hdCI6InF1b25kYS1yZWNlaXB0IiwidmVyc2lv',
    'biI6MSwibWluaW11bVJlYWRlclNjaGVtYSI6OSwiaGVhZGVyIjp7ImZvcm1hdCI6InF1b25kYS12YXVsdCIsInZlcnNpb24iOjIs',
    'InZhdWx0SWQiOiJmN2UxMTZjNC0xYmMwLTQ2OTctOTA2Mi04MGE3ODM5NmJmMzIiLCJwYXNzd29yZFNhbHQiOiIzOTE4NjgxNmJh',
    'YmQwODUxZjE4ZjhkYjBiZWFiZDgxMSIsImtkZiI6eyJhbGdvcml0aG0iOiJhcmdvbjJpZCIsIm1lbW9yeUtpQiI6MTk0NTYsIml0',
    'ZXJhdGlvbnMiOjIsInBhcmFsbGVsaXNtIjoxLCJrZXlMZW5ndGgiOjMyfSwicGFzc3dvcmRLZXkiOiI3YTQ5NDQ5YzVjYTUwYjY3',
    'M2M4OTk5MzE5ZTVhMzI5MTZlN2RlODA5NDE2NjExYTAxMjhmYmM2NTkxOWMwNWYyN2E4NTg5NzE2MzM2NjBiYWRmYjc3ZGQyM2Rh',
    'NDI2MjA4M2Y4YTFmOGJmYmFjNmZmNTk3ODEzZDkiLCJyZWNvdmVyeUtleSI6IjBjOWU1ZmQ0MTU4MGQyODQ2ZDRjMGM0NzcyZmY0',
    'NWU1N2RmNzc5ZTI0YTIzYzdmNzA1NzI1YjkxYTI5OGY5NzQ2MmQ4ZmJiYjZlNjkzNmQ3N2RkZjA5ZjE1MThhMWRmYTgwZTc5ZmVm',
    'OGM5ZWNkYzIyNTkzMGZjOCIsInJlY292ZXJ5V29yZHMiOjEyLCJjcmVhdGVkQXQiOiIyMDI3LTAxLTAxVDAyOjM1OjAyLjU4Nloi',
    'fSwiY2h1bmsiOjEwNDg1NzYsImNpcGhlciI6ImFlcy0yNTYtZ2NtIiwic2FsdCI6ImFiYTYxZGZkZDEwMzcwNjA1NzQ5ZWE1NGZm',
    'NjU0YTM2Y2YwYmRmMDRhYzc4YTg4ZWZmZTI1MTNhMDFlZThlNzkifVBLBwi12Itg7QIAAO0CAABQSwMEFAAIAAAAAAAhAAAAAAAA',
    'AAAAAAAAAAsAAABwYXlsb2FkLmVuY1a5UBf2+RPlUo3zFbsclQR8UnPmvoy44Dl5bUFBD4qXGOEGBTqcPiaEhVBLBwgVISJ7KgAA',
    'ACoAAABQSwECFAAUAAgAAAAAACEAtdiLYO0CAADtAgAACwAAAAAAAAAAAAAAAAAAAAAAaGVhZGVyLmpzb25QSwECFAAUAAgAAAAA',
    'ACEAFSEieyoAAAAqAAAACwAAAAAAAAAAAAAAAAAmAwAAcGF5bG9hZC5lbmNQSwUGAAAAAAIAAgByAAAAiQMAAAAA',
  ].join(''),
};

/** What the samples hold. */
export const SAMPLE_CONTENTS = {
  sameKey: true,
  record: { title: 'Café', amount: 1250 },
  file: 'Café, 12.50',
  receipt: '%PDF-1.7 Café',
};

/**
 * A part that cannot be opened rejects the whole call, so there is never a partial result. The
 * return type is taken from SAMPLE_CONTENTS, which means that a further sample needs its expected
 * value there as well.
 */
export async function openSealedSamples(): Promise<typeof SAMPLE_CONTENTS> {
  const { header } = samples;
  // A function and not a finished error: the readers of the file and the receipt get it to make
  // the error when they need one. The unlocks and the record do not take it and fail in their own
  // way.
  const damaged = () => new Error('a sealed sample no longer opens');
  // Decodes UTF-8. The receipt text has 13 characters but 14 bytes, because é takes two, and 14 is
  // the size that receiptRef states. Bytes that are not valid UTF-8 do not throw here; they become
  // replacement characters and show up as a difference in the comparison.
  const text = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
  // The passphrase holds an accented letter, so the way text is turned into bytes before the key
  // derivation is tested too. The derivation settings come from the header, not from current
  // defaults.
  const dataKey = await unlockWithPassphrase(header, samples.passphrase);
  // The header holds the data key wrapped twice, once for each way in. This second result is used
  // only for the comparison in sameKey; everything below is opened with the first.
  const recoveredKey = await unlockWithRecovery(header, samples.recoveryPhrase);
  // Reading the container needs no key. The key comes in only when the result is passed to
  // openSealedFile.
  const file = readSealedFile(base64ToBytes(samples.file), damaged);
  const object = base64ToBytes(samples.receiptObject);
  // The keys are compared byte by byte, since two arrays are never equal by identity. The cast on
  // the record checks nothing, so its shape is proved only by the comparison in the test. A
  // receipt is returned as base64 and has to be decoded once more, while the file arrives as
  // bytes.
  return {
    sameKey: dataKey.every((byte, index) => byte === recoveredKey[index]),
    record: (await openJson(dataKey, header.vaultId, samples.record, 'sample')) as typeof SAMPLE_CONTENTS.record,
    file: text(await openSealedFile(file, dataKey, 'sample', damaged)),
    receipt: text(base64ToBytes(await openReceipt(object, header, dataKey, samples.receiptRef, damaged))),
  };
}
