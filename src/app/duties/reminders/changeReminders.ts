/** What somebody does about the dated reminders. */
import { testDeadlineReminder } from '../../../reminders/datedReminders';
import { whileUnlocked } from '../../commits';
import { DEADLINES, type ReminderKind } from '../../reminderKinds';
import { type Root, unlockedVault } from '../../root';
import { datesOf, languageOf, updateReminders } from './updateReminders';

/** Turns them on or off for the open vault. Never fails: what goes wrong stands in the store. */
export async function changeReminders<DatedRecord>(
  root: Root,
  kind: ReminderKind<DatedRecord>,
  on: boolean,
): Promise<void> {
  const store = kind.storeOf(root);
  if (store.get().changing || !unlockedVault(root)) return;
  const { assertCurrent, isCurrent } = root.session.capture();
  store.set({ changing: true, failedChange: undefined, updateError: '' });
  try {
    if (on) await kind.requestPermission(); // before the queue, in which it would hold up every save
    assertCurrent();
    const dates = await whileUnlocked(root, async (vault) => {
      await kind.saveVault(on ? vault.header.vaultId : undefined);
      return datesOf(root, kind, vault);
    });
    void updateReminders(root, kind, dates);
    if (isCurrent()) store.set({ enabled: on });
  } catch {
    if (isCurrent()) store.set({ failedChange: on });
  }
  if (isCurrent()) store.set({ changing: false });
}

/** Tries again what failed last. */
export async function retryReminders<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>): Promise<void> {
  const { failedChange } = kind.storeOf(root).get();
  if (failedChange !== undefined) return changeReminders(root, kind, failedChange);
  const vault = unlockedVault(root);
  if (vault) await updateReminders(root, kind, datesOf(root, kind, vault));
}

export async function testReminder(root: Root): Promise<void> {
  const { assertCurrent } = root.session.capture();
  const vault = unlockedVault(root);
  if (!vault || !DEADLINES.storeOf(root).get().enabled) throw new Error('Enable deadline reminders first.');
  await testDeadlineReminder(languageOf(root, vault), assertCurrent);
}
