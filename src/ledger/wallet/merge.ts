import { secureRandomUUID } from '../../platform/crypto';
import { prepareCategoryMerge } from '../categories/identities';
import { deletionName } from '../deletionName';
import { receiptBase64Length } from '../entries/receipts';
import { entryCategoryType, revisionOf } from '../entryFields';
import { omit } from '../fields';
import { assertCompatibleWalletPrecision } from '../precision';
import { sameValue } from '../sameValue';
import type { Budget, ByEntryType, RecurringRule, Tombstone, Transaction, Wallet, WalletSettings } from '../types';
import { isCopyOf } from './isCopyOf';

type MergeKind = 'entry' | 'recurring_rule' | 'budget';
type MergeRecord = Wallet['transactions'][number] | Wallet['recurringEntries'][number] | Budget;

/** One side's state of a record: the record itself, or the tombstone that deletes it. */
export type WalletMergeVersion<T extends MergeRecord = MergeRecord> =
  { readonly record: T; readonly deletion?: undefined } | { readonly deletion: Tombstone; readonly record?: undefined };

/** A difference that the person decides. The fingerprint covers both versions. */
export interface WalletMergeConflict {
  readonly id: string;
  readonly kind: MergeKind;
  readonly local: WalletMergeVersion;
  readonly imported: WalletMergeVersion;
  readonly fingerprint: string;
}

export interface WalletMergeChoice {
  readonly side: 'local' | 'imported';
  readonly fingerprint: string;
}

export type WalletMergeChoices = ReadonlyMap<string, WalletMergeChoice>;

interface MergePlan {
  readonly conflicts: readonly WalletMergeConflict[];
  readonly wallet: Wallet;
}

/** The last plan for each backup: a review asks for it again after every choice. */
const plans = new WeakMap<Wallet, { readonly local: Wallet; readonly plan: MergePlan }>();

/** Every conflict between the wallet and the one from a backup, and the merged wallet as if all were kept as here. */
export function planWalletMerge(local: Wallet, incoming: Wallet): MergePlan {
  const known = plans.get(incoming);
  if (known?.local === local) return known.plan;
  const merge = new WalletMerge(local, incoming);
  const plan = { wallet: merge.build(), conflicts: merge.conflicts };
  plans.set(incoming, { local, plan });
  return plan;
}

/** The merged wallet with every conflict decided. A choice made for another state of its record is refused. */
export function resolveWalletMerge(local: Wallet, incoming: Wallet, choices: WalletMergeChoices): Wallet {
  return new WalletMerge(local, incoming, choices).build();
}

class WalletMerge {
  readonly conflicts: WalletMergeConflict[] = [];
  private readonly local: Wallet;
  private readonly incoming: Wallet;
  private readonly tombstones = new Map<string, Tombstone>();

  constructor(
    local: Wallet,
    incoming: Wallet,
    private readonly choices?: WalletMergeChoices,
  ) {
    if (local.settings.baseCurrency !== incoming.settings.baseCurrency) {
      throw new Error('Only wallets with the same main currency can be merged.');
    }
    assertCompatibleWalletPrecision(local, incoming);
    if (isCopyOf(local, incoming)) {
      throw new Error('This wallet is a copy of the one in the backup. Merging would add its entries a second time.');
    }
    const prepared = prepareCategoryMerge(local, incoming);
    this.local = prepared.local;
    this.incoming = prepared.incoming;
    for (const tombstone of [...this.local.tombstones, ...this.incoming.tombstones]) {
      const held = this.tombstones.get(deletionName(tombstone));
      if (!held || tombstone.revision > held.revision) this.bury(deletionName(tombstone), tombstone);
    }
  }

  build(): Wallet {
    const { local, incoming } = this;
    const byId = ({ id }: { readonly id: string }) => id;
    const byPlace = ({ period, category }: Budget) => `${period}:${category}`;
    const transactions = this.resolve('entry', local.transactions, incoming.transactions, byId);
    const recurringEntries = this.resolve('recurring_rule', local.recurringEntries, incoming.recurringEntries, byId);
    const budgets = this.resolve('budget', local.budgets, incoming.budgets, byPlace);
    return {
      ...local,
      transactions,
      recurringEntries,
      budgets: withOwnIds(budgets, local.budgets),
      tombstones: [...this.tombstones.values()],
      categories: byType((type) => [...new Set([...local.categories[type], ...incoming.categories[type]])]),
      categoryColors: byType((type) => ({ ...incoming.categoryColors[type], ...local.categoryColors[type] })),
      settings: mergedSettings(local.settings, incoming.settings),
    };
  }

  private resolve<T extends MergeRecord>(
    kind: MergeKind,
    local: readonly T[],
    incoming: readonly T[],
    keyOf: (record: T) => string,
  ): T[] {
    const ours = versions(kind, local, this.local.tombstones, keyOf);
    const theirs = versions(kind, incoming, this.incoming.tombstones, keyOf);
    const records: T[] = [];
    for (const key of new Set([...ours.keys(), ...theirs.keys()])) {
      const id = `${kind}:${key}`;
      const taken = this.take(kind, id, ours.get(key), theirs.get(key));
      if (taken.deletion) {
        this.bury(id, taken.deletion);
      } else {
        records.push(taken.record);
        this.tombstones.delete(id);
      }
    }
    return records;
  }

  /** The version of one record that the merged wallet takes. At least one side has one. */
  private take<T extends MergeRecord>(
    kind: MergeKind,
    id: string,
    local: WalletMergeVersion<T> | undefined,
    imported: WalletMergeVersion<T> | undefined,
  ): WalletMergeVersion<T> {
    if (!local || !imported) return (local ?? imported) as WalletMergeVersion<T>;
    if (sameContent(local, imported)) return newer(local, imported);

    const fingerprint = keySortedJson([local, imported]);
    this.conflicts.push({ id, kind, local, imported, fingerprint });
    if (!this.choices) return local;
    const choice = this.choices.get(id);
    if (choice?.fingerprint !== fingerprint) {
      throw new Error('Review every changed entry before merging. The preview may have changed.');
    }
    const revision = Math.max(revisionIn(local), revisionIn(imported)) + 1;
    if (!Number.isSafeInteger(revision)) {
      throw new Error('This record cannot be merged because its revision is too large.');
    }
    return withRevision(kind, choice.side === 'local' ? local : imported, revision);
  }

  private bury(key: string, tombstone: Tombstone): void {
    this.tombstones.set(key, { ...tombstone, walletId: this.local.settings.walletId });
  }
}

/** A side's records and deletions by key. A tombstone hides its record unless that was changed after it. */
function versions<T extends MergeRecord>(
  kind: MergeKind,
  records: readonly T[],
  tombstones: readonly Tombstone[],
  keyOf: (record: T) => string,
): Map<string, WalletMergeVersion<T>> {
  const found = new Map<string, WalletMergeVersion<T>>(records.map((record) => [keyOf(record), { record }]));
  for (const deletion of tombstones) {
    if (deletion.entityType !== kind) continue;
    const held = found.get(deletion.entityId);
    if (!held || deletion.revision >= revisionIn(held)) found.set(deletion.entityId, { deletion });
  }
  return found;
}

function revisionIn({ record, deletion }: WalletMergeVersion): number {
  return revisionOf((record ?? deletion) as { readonly revision?: number });
}

function withRevision<T extends MergeRecord>(
  kind: MergeKind,
  version: WalletMergeVersion<T>,
  revision: number,
): WalletMergeVersion<T> {
  if (version.deletion) return { deletion: { ...version.deletion, revision } };
  return kind === 'budget' ? version : { record: { ...version.record, revision } };
}

/** Of two versions that hold the same. A schedule must not fall back behind what it has already recorded. */
function newer<T extends MergeRecord>(
  local: WalletMergeVersion<T>,
  imported: WalletMergeVersion<T>,
): WalletMergeVersion<T> {
  const isNewer = revisionIn(imported) > revisionIn(local);
  const [latest, other] = isNewer ? [imported, local] : [local, imported];
  const nextDate = ({ record }: WalletMergeVersion) => (record as Partial<RecurringRule> | undefined)?.nextDate ?? '';
  return nextDate(other) > nextDate(latest) ? withRevision('recurring_rule', other, revisionIn(latest)) : latest;
}

/** Ids, revisions and times say nothing about what a record holds, nor does how far a schedule has come. */
function sameContent(local: WalletMergeVersion, imported: WalletMergeVersion): boolean {
  if (!local.record || !imported.record) return !local.record && !imported.record;
  return sameValue(content(local.record), content(imported.record));
}

const PASSING = ['id', 'revision', 'createdAt', 'updatedAt', 'nextDate', 'lastProcessedDate'] as const;
/** A transfer that an import has changed stands alone since, which nobody needs to be asked about again. */
const LINKS = ['transferGroupId', 'linkedWalletId', 'externalTransfer'] as const;

function content(record: MergeRecord): object {
  const held = omit(record as Transaction & RecurringRule, [...PASSING, ...LINKS]);
  // One side can have a receipt itself that the other has in the cloud.
  const receipts = held.receipts?.map((receipt) => [receipt.id, receipt.name, receiptBase64Length(receipt)]);
  // Entries that a schedule made had no category type in earlier versions, until a phone read them again.
  return { ...held, receipts, categoryType: entryCategoryType(held) };
}

function keySortedJson(value: unknown): string {
  return JSON.stringify(value, (_key, member) => {
    if (typeof member !== 'object' || member === null || Array.isArray(member)) return member;
    return Object.fromEntries(Object.entries(member).sort(([a], [b]) => (a < b ? -1 : 1)));
  });
}

/** A budget of the backup can have the id that another budget has here; it then takes a new one. */
function withOwnIds(budgets: readonly Budget[], local: readonly Budget[]): readonly Budget[] {
  const ours = new Set(local);
  const taken = new Set(budgets.filter((budget) => ours.has(budget)).map(({ id }) => id));
  return budgets.map((budget) => {
    if (ours.has(budget)) return budget;
    const id = taken.has(budget.id) ? secureRandomUUID() : budget.id;
    taken.add(id);
    return id === budget.id ? budget : { ...budget, id };
  });
}

function byType<T>(merged: (type: 'income' | 'expense') => T): ByEntryType<T> {
  return { income: merged('income'), expense: merged('expense') };
}

/** The settings stay as they are here; only what the incoming records rest on joins them. */
function mergedSettings(local: WalletSettings, incoming: WalletSettings): WalletSettings {
  const { currencyPrecision: precision } = local;
  const overrides = { ...incoming.currencyPrecision?.overrides, ...precision?.overrides };
  return {
    ...local,
    categoryIdentities: incoming.categoryIdentities,
    currencyPrecision: precision ? { ...precision, overrides } : incoming.currencyPrecision,
    cachedRates: { ...incoming.cachedRates, ...local.cachedRates },
  };
}
