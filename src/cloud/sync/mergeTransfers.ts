/** A transfer has two sides in two wallets, and perhaps a fee. Merged one by one, they may no longer fit together. */
import { entryStatus, isTransferFee, nextRevision, revisionAbove, revisionOf } from '../../ledger/entryFields';
import { omit } from '../../ledger/fields';
import { fitsMoneyOf } from '../../ledger/precision';
import type { Tombstone, Transaction } from '../../ledger/types';
import { detachedTransfer } from '../../ledger/wallet/detachTransfers';
import { createPacer } from '../../platform/pacer';
import type { SyncUnitKey } from '../../vault/syncUnits';
import type { WalletFrame } from './mergeFrames';
import { frameKey, type SyncContent, type UnitChanges, unitPlace } from './SyncContent';

interface Member {
  readonly key: SyncUnitKey;
  readonly entry: Transaction;
}

/** What makes every transfer whole again that one of these units belongs to. The sources still have it whole. */
export async function wholeTransfers(
  merged: SyncContent,
  touched: Iterable<SyncUnitKey>,
  sources: readonly SyncContent[],
  now: string,
): Promise<UnitChanges> {
  const changes = new Map<SyncUnitKey, Transaction>();
  const touchedGroups = new Set<string>();
  const pace = createPacer();
  for (const key of touched) {
    await pace();
    if (unitPlace(key)?.letter !== 'e') continue;
    for (const content of [merged, ...sources]) {
      const groupId = (content.get(key) as Transaction | undefined)?.transferGroupId;
      if (groupId) touchedGroups.add(groupId);
    }
  }
  if (touchedGroups.size === 0) return changes;
  const wholes = sources.map((source) => groupsOf(source, touchedGroups));
  for (const [groupId, members] of groupsOf(merged, touchedGroups)) {
    const whole = withBothSides(
      merged,
      members,
      wholes.map((groups) => groups.get(groupId) ?? []),
    );
    const fitting = whole
      ? inStep(whole, now)
      : members.map(({ key, entry }) => ({ key, entry: detachedTransfer(entry, now) }));
    for (const { key, entry } of fitting) if (entry !== merged.get(key)) changes.set(key, entry);
  }
  return changes;
}

function groupsOf(content: SyncContent, groupIds: ReadonlySet<string>): Map<string, Member[]> {
  const groups = new Map<string, Member[]>();
  for (const [key, value] of content.units()) {
    const groupId = (value as Transaction).transferGroupId;
    if (groupId === undefined || !groupIds.has(groupId)) continue;
    const members = groups.get(groupId);
    const member = { key, entry: value as Transaction };
    if (members) members.push(member);
    else groups.set(groupId, [member]);
  }
  return groups;
}

/** Nothing when a side is gone for good, because its wallet is, or counts in another currency by now. */
function withBothSides(
  merged: SyncContent,
  members: readonly Member[],
  versions: readonly (readonly Member[])[],
): readonly Member[] | undefined {
  const sides = members.filter(({ entry }) => !isTransferFee(entry));
  if (sides.length === 2) return members;
  const [left] = sides;
  const walletId = left?.entry.linkedWalletId;
  const wallet = walletId === undefined ? undefined : (merged.get(frameKey(walletId)) as WalletFrame | undefined);
  if (!left || !wallet) return undefined;
  const other = versions
    .filter((version) => version.some(({ key }) => key === left.key))
    .flatMap((version) => version.filter(({ key, entry }) => key !== left.key && !isTransferFee(entry)))[0];
  if (!other) return undefined;
  const entry = returned(merged, other);
  return fitsMoneyOf(wallet, entry) ? [...members, { key: other.key, entry }] : undefined;
}

/** Above the record of its deletion. A side that stood alone meanwhile keeps what was changed about it. */
function returned(merged: SyncContent, { key, entry }: Member): Transaction {
  const alone = merged.get(key) as Transaction | undefined;
  const deletion = merged.get(key.replace('/e/', '/d/entry:') as SyncUnitKey) as Tombstone | undefined;
  const { transferGroupId, linkedWalletId } = entry;
  const links = { ...(transferGroupId && { transferGroupId }), ...(linkedWalletId && { linkedWalletId }) };
  const revision = revisionAbove(revisionOf(entry), revisionOf(alone), revisionOf(deletion));
  return { ...(alone ? omit(alone, ['externalTransfer']) : entry), ...links, revision };
}

/** Date and status follow the side that was changed last. */
function inStep(members: readonly Member[], updatedAt: string): readonly Member[] {
  const [leading] = members
    .map(({ entry }) => entry)
    .filter((entry) => !isTransferFee(entry))
    .sort((a, b) => revisionOf(b) - revisionOf(a) || (a.updatedAt < b.updatedAt ? 1 : -1)) as [Transaction];
  const { date } = leading;
  const status = entryStatus(leading);
  return members.map(({ key, entry }) => {
    if (entry.date === date && entryStatus(entry) === status) return { key, entry };
    return { key, entry: { ...entry, date, status, revision: nextRevision(entry), updatedAt } };
  });
}
