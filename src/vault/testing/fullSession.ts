/*
 * Plays one device through creating a vault, saving it, storing its sync rows and starting to
 * replace it, then returns the secrets used on the way. The second replacement is neither
 * finalized nor rolled back, so the old and the new vault are both there to be searched. A caller
 * turns the stored bytes into text and passes them with the returned list to readable, which names
 * the secrets it finds.
 */
import { testEntry, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import { dataKeyHex } from '../crypto/hex';
import { saveDeviceSettings, saveVaultHeader } from '../deviceItems';
import { defaultDeviceSettings } from '../deviceSettings';
import { createVaultKeys } from '../keys';
import { markReplacement } from '../replacementMarker';
import { vaultRepository } from '../repository';
import { saveSyncStateRows } from '../syncState';
import { syncUnits, unitPrint } from '../syncUnits';

const PASSPHRASE = 'seven quiet herons above the weir';

/**
 * Uses everything that stores something, and stops where most of it stands at once: two vaults, their headers, the
 * marker between them. Gives the texts that no stored byte may show.
 */
export async function playFullSession(): Promise<readonly string[]> {
  const [first, second] = [await createVaultKeys(PASSPHRASE), await createVaultKeys(PASSPHRASE)];
  const entry = testEntry({ title: 'Birthday telescope', memo: 'From the harbour shop', amount: 987_654_321_012 });
  const wallet = testWallet({ walletName: 'Household in Lisbon' }, { transactions: [entry] });
  const snapshot = testSnapshot(wallet);
  const units = [...syncUnits(snapshot)];
  await vaultRepository.replace(first.dataKey, first.header, snapshot);
  await vaultRepository.finalizeReplacement();
  await saveVaultHeader(first.header);
  await saveDeviceSettings(defaultDeviceSettings(first.header.vaultId));
  // Only the opening balance differs from the snapshot before, so this second number reaches the
  // store through a save and not through a replacement.
  await vaultRepository.save(first.dataKey, first.header, testSnapshot({ ...wallet, openingBalance: 876_543_210_123 }));
  await saveSyncStateRows(first.dataKey, first.header, {
    meta: '{"checkpoint":"a-revision"}',
    replace: true,
    set: units.map(([key, value]) => [key, unitPrint(value), JSON.stringify(value)]),
    remove: [],
  });
  await markReplacement(first.header, second.header);
  await vaultRepository.replace(second.dataKey, second.header, snapshot);
  // Each data key is listed as hex and again with one character for each byte, because readable
  // searches text of that second form, where a raw key would not look like hex.
  return [
    ...['Birthday telescope', 'harbour shop', 'Household in Lisbon', 'Eating out', '987654321012', '876543210123'],
    ...units.map(([, value]) => unitPrint(value)),
    ...[PASSPHRASE, first.recoveryPhrase, second.recoveryPhrase],
    ...[first.dataKey, second.dataKey].flatMap((key) => [dataKeyHex(key), String.fromCharCode(...key)]),
  ];
}

/** The secrets that stand in some stored bytes, given as one character for each byte. */
export function readable(secrets: readonly string[], stored: string): string[] {
  // Text stored with two bytes for each character has a zero beside every plain letter: L, 0, u, 0
  // becomes "Lu" here. The untouched text is searched as well, since a raw key may hold a zero
  // byte of its own.
  const wide = stored.replaceAll('\0', '');
  return secrets.filter((secret) => stored.includes(secret) || wide.includes(secret));
}
