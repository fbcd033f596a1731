let open = false;

/**
 * Whether the stored vault may be used. An unlock or a replacement opens it and a lock closes it; work that was still
 * under way then, such as a synchronisation, must not open it again behind the locked gate.
 */
export const vaultAccess = {
  open(): void {
    open = true;
  },
  close(): void {
    open = false;
  },
  assert(): void {
    if (!open) throw new Error('The wallet was locked. Unlock it and try again.');
  },
};
