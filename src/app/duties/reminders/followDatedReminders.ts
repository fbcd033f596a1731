import { NOTHING_KNOWN } from '../../reminderStore';
import { type Root, unlockedVault } from '../../root';
import { followOpenVault } from './followOpenVault';
import type { ReminderKind } from './reminderKinds';
import { languageOf, updateReminders } from './updateReminders';

/** Updates them when the vault opens, when a date or the language changes, and when the person comes back. */
export function followDatedReminders<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>): () => void {
  const update = () => void updateReminders(root, kind);
  return followOpenVault(root, {
    select: () => {
      const vault = unlockedVault(root);
      return vault && JSON.stringify([languageOf(root, vault), vault.wallets.map(kind.recordsOf)]);
    },
    react: (open) => (open ? update() : kind.storeOf(root).set(NOTHING_KNOWN)),
    onReturn: update,
  });
}
