/*
 * Plays six sync cycles of two devices on one cloud held in memory. It notes the longest freeze of
 * each cycle, the requests of one without changes and the bytes uploaded for one expense. The
 * order is a script: every cycle starts from what the earlier ones left in the devices and the
 * cloud.
 */
import { editVault } from '../../src/cloud/testing/deviceEdits';
import { MemoryCloud } from '../../src/cloud/testing/memoryCloud';
import { SyncDevice } from '../../src/cloud/testing/SyncDevice';
import { householdWallet } from '../../src/ledger/testing/household';
import { longestFreeze } from '../longestFreeze';
import type { Measurement } from '../run';

/**
 * Leaves room for the entries that the edits below add.
 */
const ENTRIES = 100_000 - 10;
const KB = 1024;

/** Two devices with 100,000 entries and one cloud. No step of a cycle may stop the page. */
export async function measureSync(): Promise<Measurement[]> {
  const cloud = new MemoryCloud();
  const household = householdWallet({ years: 10, entries: ENTRIES });
  const phone = new SyncDevice('phone', cloud, [household]);
  // The clone keeps the two devices from sharing any objects.
  const fewer = structuredClone({ ...household, transactions: household.transactions.slice(0, 1000) });
  const desk = new SyncDevice('desk', cloud, [fewer]);
  const freezes: [cycle: string, freeze: number][] = [];
  const sync = async (cycle: string, device: SyncDevice) => {
    // Emptied in place, so the counts below belong to this cycle alone.
    cloud.log.length = 0;
    const freeze = await longestFreeze(async () => {
      await device.begin();
      const outcome = await device.finish();
      // A cycle that ended this way must not pass for a quick one.
      if (outcome?.kind === 'failed' || outcome?.kind === 'review')
        throw new Error(`${cycle}: ${JSON.stringify(outcome)}`);
    });
    freezes.push([cycle, freeze]);
    return {
      requests: cloud.log.length,
      sent: cloud.log.reduce((sum, { kind, bytes }) => sum + (kind === 'upload' ? bytes : 0), 0),
    };
  };
  await sync('a first sync', phone);
  const unchanged = await sync('a sync without changes', phone);
  editVault(phone.vault, 'add coffee');
  const oneMore = await sync('a sync of one more expense', phone);
  await sync('the first sync of another device', desk);
  // Both devices change the same synced state. The desk uploads first, so the phone then meets a
  // foreign change besides its own.
  editVault(phone.vault, 'add tea');
  editVault(desk.vault, 'add bread');
  await sync('a sync before a merge', desk);
  await sync('a merge', phone);
  const measured = (name: string, value: number, unit: string, limit: number): Measurement => ({
    name,
    value,
    unit,
    limit,
  });
  return [
    measured('Requests of a sync without changes', unchanged.requests, '', 1),
    measured('Sent for one more expense', oneMore.sent / KB, 'KB', 10),
    ...freezes.map(([cycle, freeze]) => measured(`Longest freeze of ${cycle}`, freeze, 'ms', 100)),
  ];
}
