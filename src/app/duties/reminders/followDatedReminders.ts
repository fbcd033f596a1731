import type { ReminderKind } from '../../reminderKinds';
import { NOTHING_KNOWN } from '../../reminderStore';
import { type Root, unlockedVault } from '../../root';
import { followOpenVault } from './followOpenVault';
import { datesOf, updateReminders } from './updateReminders';

/** Updates them when the vault opens, when a date or the language changes, and when the person comes back. */
export function followDatedReminders<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>): () => void {
  const dates = () => {
    const vault = unlockedVault(root);
    return vault && datesOf(root, kind, vault);
  };
  const update = () => {
    const open = dates();
    if (open) void updateReminders(root, kind, open);
    else kind.storeOf(root).set(NOTHING_KNOWN);
  };
  return followOpenVault(root, { select: () => JSON.stringify(dates()), react: update, onReturn: update });
}
