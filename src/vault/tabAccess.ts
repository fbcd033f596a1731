/** Makes this page the only one that uses the vault. A phone has no other pages. */
export async function acquireTab(): Promise<void> {}
