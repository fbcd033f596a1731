import { snapshotWallets } from '../../ledger/wallets';
import type { SyncDevice } from './SyncDevice';
import type { SyncWorld } from './SyncWorld';

interface Seen {
  readonly id: string;
  readonly content: string;
}

interface Story {
  readonly id: string;
  readonly editors: Set<string>;
  readonly removers: Set<string>;
  /** What its last editor made of it. */
  content: string;
  returned: boolean;
}

/** Notes what people did to each entry, and tells at the end what must have come of it. */
export class EntryWitness {
  private readonly stories = new Map<string, Story>();
  private lostWallets = false;

  /** Watches one step of a device. */
  async watch(device: SyncDevice, step: () => Promise<void>): Promise<void> {
    const before = entriesOf(device);
    const wallets = device.vault.wallets.length;
    await step();
    const after = entriesOf(device);
    if (device.vault.wallets.length < wallets) this.lostWallets = true;
    for (const [title, { id, content }] of after) {
      const known = this.stories.get(title);
      const story = known ?? { id, editors: new Set(), removers: new Set(), content, returned: false };
      this.stories.set(title, story);
      if (known && !before.has(title)) story.returned = true;
      if (known && before.has(title) && before.get(title)?.content !== content) story.editors.add(device.name);
      if (before.get(title)?.content !== content) story.content = content;
    }
    for (const title of before.keys()) if (!after.has(title)) this.stories.get(title)?.removers.add(device.name);
  }

  /** The first thing that went wrong. */
  complaint(world: SyncWorld): string | undefined {
    if (this.lostWallets) return undefined; // their entries went with them, or came back
    const held = entriesOf(world.all[0] as SyncDevice);
    const asked = [...world.questioned].join();
    if (asked.includes('/currency')) return undefined; // one device's whole wallet was chosen
    for (const [title, { id, editors, removers, content, returned }] of this.stories) {
      if (asked.includes(id)) continue; // it was decided then
      const now = held.get(title);
      if (removers.size === 0 && !now) return `${title} is lost`;
      const onlyRemoved = removers.size > 0 && !returned && [...editors].every((name) => removers.has(name));
      if (onlyRemoved && removers.size === 1 && now) return `${title} is back from the dead`;
      if (removers.size === 0 && editors.size <= 1 && now && now.content !== content)
        return `an edit of ${title} is lost`;
    }
    return undefined;
  }
}

/** Both sides of a transfer have one title: the one in the first wallet stands for it. Schedules repeat theirs. */
function entriesOf(device: SyncDevice): Map<string, Seen> {
  const entries = new Map<string, Seen>();
  const wallets = snapshotWallets(device.vault.snapshot).toSorted((a, b) =>
    a.settings.walletId < b.settings.walletId ? 1 : -1,
  );
  for (const { transactions } of wallets) {
    for (const { id, title, amount, memo, recurringEntryId } of transactions) {
      if (!recurringEntryId && !entries.has(title)) entries.set(title, { id, content: JSON.stringify([amount, memo]) });
    }
  }
  return entries;
}
