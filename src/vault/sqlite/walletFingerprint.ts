import { bytesToHex } from '@noble/hashes/utils.js';
import type { Transaction, Wallet } from '../../ledger/types';
import { sha256 } from '../../platform/crypto';
import { listTexts } from '../listText';

const entriesBetween = listTexts<Transaction>((entry) => JSON.stringify(entry));
const fingerprints = new WeakMap<Wallet, Promise<string>>();

/** SHA-256 of the wallet's JSON text, its members as the record holds them. Worked out once per wallet record. */
export function walletFingerprint(wallet: Wallet): Promise<string> {
  const known = fingerprints.get(wallet);
  if (known) return known;
  const fingerprint = sha256(walletText(wallet)).then(bytesToHex);
  fingerprints.set(wallet, fingerprint);
  return fingerprint;
}

/** What `JSON.stringify` gives, as UTF-8 bytes, with the long list of entries taken from where it is kept. */
function walletText(wallet: Wallet): Uint8Array {
  const members = Object.entries(wallet).filter(([, value]) => value !== undefined);
  const index = members.findIndex(([name]) => name === 'transactions');
  const textOf = ([name, value]: [string, unknown]) => `${JSON.stringify(name)}:${JSON.stringify(value)}`;
  const before = [...members.slice(0, index).map(textOf), '"transactions":['].join(',');
  const after = [']', ...members.slice(index + 1).map(textOf)].join(',');
  return entriesBetween(`{${before}`, wallet.transactions, `${after}}`);
}
