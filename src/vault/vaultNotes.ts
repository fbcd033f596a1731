export { readVaultNote, removeVaultNote, writeVaultNote } from './sqlite/vaultNotes';
