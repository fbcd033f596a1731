/** Seconds after which a copied secret leaves the clipboard. */
export const SECRET_CLIPBOARD_SECONDS = 90;

/** Copies a secret for a short while. Gives true once it is on the clipboard. */
export type CopySecret = (text: string) => Promise<true>;
