/** Brings the dated reminders in line with the open vault, and turns them on and off. */
import { walletLanguage } from '../../../localization/languages';
import { testDeadlineReminder } from '../../../reminders/datedReminders';
import { whileUnlocked } from '../../commits';
import type { Reminders } from '../../reminderStore';
import { type Root, unlockedVault } from '../../root';
import type { UnlockedVault } from '../../rootState';
import { DEADLINES, type ReminderKind } from './reminderKinds';

/** Reads whether they are on, and brings the phone's notifications in line. The latest update stops an earlier one. */
export async function updateReminders<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>): Promise<void> {
  const store = kind.storeOf(root);
  const { assertCurrent } = root.session.capture();
  const update = {};
  const isLatest = () => store.get().update === update;
  const finish = (result: Partial<Reminders>) => {
    if (isLatest()) store.set({ ...result, update: undefined });
  };
  let failure = kind.unreadable;
  store.set({ update, updateError: '' });
  try {
    const { vault, enabled } = await whileUnlocked(root, async (vault) => {
      return { vault, enabled: (await kind.loadVault()) === vault.header.vaultId };
    });
    if (isLatest()) store.set({ enabled });
    failure = kind.notUpdated;
    const result = await kind.sync(vault.wallets.flatMap(kind.recordsOf), enabled, languageOf(root, vault), () => {
      assertCurrent();
      if (!isLatest()) throw new Error('A newer update of the reminders has begun.');
    });
    finish(result);
  } catch {
    finish({ updateError: failure });
  }
}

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
    await whileUnlocked(root, ({ header }) => kind.saveVault(on ? header.vaultId : undefined));
    assertCurrent();
    store.set({ enabled: on });
    void updateReminders(root, kind);
  } catch {
    if (isCurrent()) store.set({ failedChange: on });
  }
  if (isCurrent()) store.set({ changing: false });
}

/** Tries again what failed last. */
export function retryReminders<DatedRecord>(root: Root, kind: ReminderKind<DatedRecord>): Promise<void> {
  const { failedChange } = kind.storeOf(root).get();
  return failedChange === undefined ? updateReminders(root, kind) : changeReminders(root, kind, failedChange);
}

export async function testReminder(root: Root): Promise<void> {
  const { assertCurrent } = root.session.capture();
  const vault = unlockedVault(root);
  if (!vault || !DEADLINES.storeOf(root).get().enabled) throw new Error('Enable deadline reminders first.');
  await testDeadlineReminder(languageOf(root, vault), assertCurrent);
}

export const languageOf = (root: Root, { wallet }: UnlockedVault) =>
  walletLanguage(wallet.settings, root.state.get().appLanguage);
