import type { HostInstance } from 'react-native';
import { PAGES } from './dialogs/browserFocus';

/** Leads from a message to the field that it is about, and so scrolls that into view. */
export function focusFlawedField(message: HostInstance | null): void {
  const page = (message as unknown as HTMLElement | null)?.closest(PAGES);
  page?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
}
