import { recordJson } from '../../ledger/recordJson';
import type { Wallet } from '../../ledger/types';
import { sha256 } from '../../platform/crypto';
import { dataKeyHex } from '../crypto/hex';

const fingerprints = new WeakMap<Wallet, Promise<string>>();

/** SHA-256 of the wallet's JSON text, its members as the record holds them. Worked out once per wallet record. */
export function walletFingerprint(wallet: Wallet): Promise<string> {
  const known = fingerprints.get(wallet);
  if (known) return known;
  const fingerprint = sha256(new TextEncoder().encode(walletJson(wallet))).then(dataKeyHex);
  fingerprints.set(wallet, fingerprint);
  return fingerprint;
}

/** What `JSON.stringify` gives, put together from the remembered texts of the records. */
function walletJson(wallet: Wallet): string {
  const members = Object.entries(wallet).filter(([, value]) => value !== undefined);
  return `{${members.map(([name, value]) => `${JSON.stringify(name)}:${memberJson(value)}`).join(',')}}`;
}

function memberJson(value: unknown): string {
  return Array.isArray(value) ? `[${value.map(recordJson).join(',')}]` : JSON.stringify(value);
}
