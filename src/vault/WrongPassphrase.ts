/** The typed passphrase, or recovery phrase, does not open the vault. */
export class WrongPassphrase extends Error {}
