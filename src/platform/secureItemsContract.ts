/** A few small texts under fixed keys, kept apart from the vault's own store. */
export interface SecureItems {
  /** With a prompt, the system asks for the person's biometrics before it releases the item. */
  get(key: string, options?: { readonly authenticationPrompt?: string }): Promise<string | undefined>;
  set(key: string, value: string, options?: SecureItemOptions): Promise<void>;
  /** Harmless when there is no such item. */
  remove(key: string): Promise<void>;
}

export interface SecureItemOptions {
  /** Readable only while the device is unlocked, and never carried to another device or into a device backup. */
  readonly deviceOnly?: boolean;
  /** Guards the item with the person's biometrics; the system's prompt shows this text. */
  readonly authenticationPrompt?: string;
}
