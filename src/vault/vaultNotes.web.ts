export { readVaultNote, removeVaultNote, writeVaultNote } from './browser/vaultNotes';
