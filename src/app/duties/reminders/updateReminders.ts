import { walletLanguage } from '../../../localization/languages';
import { deliversNotifications } from '../../../platform/notifications';
import { DATED_REMINDERS, type ReminderKind } from '../../reminderKinds';
import type { Reminders } from '../../reminderStore';
import { type Root, unlockedVault, vaultIdOf } from '../../root';
import type { UnlockedVault } from '../../rootState';

/** What the reminders of one kind depend on. It may outlive a lock, since it holds nothing else of the vault. */
export interface ReminderDates<DatedRecord> {
  readonly vaultId: string;
  readonly language: string;
  readonly records: readonly DatedRecord[];
}

export function datesOf<DatedRecord>(
  root: Root,
  kind: ReminderKind<DatedRecord>,
  vault: UnlockedVault,
): ReminderDates<DatedRecord> {
  return {
    vaultId: vault.header.vaultId,
    language: languageOf(root, vault),
    records: vault.wallets.flatMap(kind.recordsOf),
  };
}

/**
 * Reads whether they are on, and brings the phone's notifications in line, to the end even if the vault is locked
 * meanwhile. The latest update stops an earlier one.
 */
export async function updateReminders<DatedRecord>(
  root: Root,
  kind: ReminderKind<DatedRecord>,
  { vaultId, language, records }: ReminderDates<DatedRecord>,
): Promise<void> {
  const store = kind.storeOf(root);
  const update = {};
  const isLatest = () => store.get().update === update;
  const publish = (result: Partial<Reminders>) => {
    if (isLatest() && unlockedVault(root)) store.set(result);
  };
  let failure = kind.unreadable;
  store.set({ update, updateError: '' });
  try {
    const enabled = (await kind.loadVault()) === vaultId;
    publish({ enabled });
    failure = kind.notUpdated;
    const result = await kind.sync(records, enabled, language, () => {
      if (!isLatest()) throw new Error('A newer update of the reminders has begun');
      if (vaultIdOf(root) !== vaultId) throw new Error('The vault of these reminders is gone');
    });
    publish(result);
  } catch {
    publish({ updateError: failure });
  }
  if (isLatest()) store.set({ update: undefined });
}

/** For a change that was stored while the vault was locked: no page learns of it any more, and no duty. */
export function updateRemindersBehindLock(root: Root, vault: UnlockedVault): void {
  if (!deliversNotifications) return;
  for (const kind of DATED_REMINDERS) void updateReminders(root, kind, datesOf(root, kind, vault));
}

export const languageOf = (root: Root, { wallet }: UnlockedVault) =>
  walletLanguage(wallet.settings, root.state.get().appLanguage);
