import { openJson, sealJson } from '../recordCipher';
import type { VaultNote, VaultNotes } from '../vaultNotesContract';
import { vaultWrites } from '../writeQueue';
import { changeTexts, readTexts } from './besideVault';
import { WEB_SYNC_PREFIX } from './webStore';

const noteKey = (note: VaultNote) => `${WEB_SYNC_PREFIX}note:${note}`;
const notePurpose = (note: VaultNote) => `note:${note}`;

export const readVaultNote: VaultNotes['readVaultNote'] = async (dataKey, header, note) => {
  const [sealed] = await vaultWrites.enqueue(() => readTexts([noteKey(note)]));
  if (sealed === undefined) return undefined;
  try {
    return (await openJson(dataKey, header.vaultId, sealed, notePurpose(note))) as string;
  } catch {
    return undefined; // left by a service that was still at work when the vault got another key
  }
};

export const writeVaultNote: VaultNotes['writeVaultNote'] = (dataKey, header, note, text) =>
  vaultWrites.enqueue(async () => {
    const sealed = await sealJson(dataKey, header.vaultId, text, notePurpose(note));
    await changeTexts([], [[noteKey(note), sealed]]);
  });

export const removeVaultNote: VaultNotes['removeVaultNote'] = (_dataKey, _header, note) =>
  vaultWrites.enqueue(() => changeTexts([noteKey(note)], []));
