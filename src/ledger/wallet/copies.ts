/** Copies of wallets that can live beside the originals. */

import { secureRandomUUID } from '../../platform/crypto';
import { copiedReconciliation } from '../balanceCheck';
import { ensureCategoryIdentities } from '../categories/identities';
import { copyDebts } from '../debts';
import { omit } from '../fields';
import { NAME_LIMITS } from '../names';
import { occurrenceEntryId } from '../occurrences';
import { occurrenceKey } from '../postings';
import { copySavingsGoals } from '../savingsGoals';
import { assertTransferIntegrity } from '../snapshot/consistency';
import type {
  DateKey,
  MoneyRecord,
  RateUse,
  RecurringRule,
  Tombstone,
  Transaction,
  Wallet,
  WalletSettings,
} from '../types';
import { detachTransfers } from './detachTransfers';

/** Gives every old id one new id, made when it is first met. */
class IdMap {
  private readonly ids = new Map<string, string>();
  constructor(private readonly newId: () => string) {}

  readonly map = (id: string): string => this.ids.get(id) ?? this.set(id, this.newId());

  get(id: string | undefined): string | undefined {
    return id === undefined ? undefined : this.ids.get(id);
  }

  set(id: string, copy: string): string {
    this.ids.set(id, copy);
    return copy;
  }
}

/** Copies wallets with new ids for everything that records point at. `existing` only says which names are taken. */
export function copyWallets(
  wallets: readonly Wallet[],
  existing: readonly Wallet[],
  newId: () => string = secureRandomUUID,
): Wallet[] {
  const walletIds = new IdMap(newId);
  for (const { settings } of wallets) walletIds.map(settings.walletId);
  const groupIds = new IdMap(newId);
  const takenNames = new Set(existing.map(({ settings }) => settings.walletName.toLowerCase()));
  return wallets.map((wallet) => {
    const walletName = freeName(wallet.settings.walletName, takenNames);
    takenNames.add(walletName.toLowerCase());
    return new WalletCopy(wallet, walletIds, groupIds, newId).build(walletName);
  });
}

function freeName(name: string, taken: ReadonlySet<string>): string {
  let free = name;
  for (let number = 2; taken.has(free.toLowerCase()); number += 1) {
    const suffix = ` (${number})`;
    free = [...name].slice(0, NAME_LIMITS.wallet - suffix.length).join('') + suffix;
  }
  return free;
}

/** One wallet on its way to its copy, with what its ids become. */
class WalletCopy {
  private readonly entryIds: IdMap;
  private readonly ruleIds: IdMap;
  private readonly policyIds: IdMap;

  constructor(
    private readonly wallet: Wallet,
    private readonly walletIds: IdMap,
    private readonly groupIds: IdMap,
    private readonly newId: () => string,
  ) {
    this.entryIds = new IdMap(newId);
    this.ruleIds = new IdMap(newId);
    this.policyIds = new IdMap(newId);
  }

  build(walletName: string): Wallet {
    const { wallet } = this;
    // Entries follow their schedules, and deletions, debts and goals follow the entries that they name.
    const recurringEntries = wallet.recurringEntries.map((rule) => this.rule(rule));
    const transactions = wallet.transactions.map((entry) => this.entry(entry));
    const budgets = wallet.budgets.map((budget) => ({ ...withoutCategoryId(budget), id: this.newId() }));
    const tombstones = (wallet.tombstones ?? []).map((tombstone) => this.tombstone(tombstone));
    const copy = {
      ...wallet,
      recurringEntries,
      transactions,
      budgets,
      tombstones,
      settings: this.settings(walletName),
    };
    const lastReconciliation = copiedReconciliation(wallet, copy, this.entryIds.map);
    return ensureCategoryIdentities(
      lastReconciliation ? { ...copy, settings: { ...copy.settings, lastReconciliation } } : copy,
    );
  }

  private rule(rule: RecurringRule): RecurringRule {
    const id = this.ruleIds.map(rule.id);
    const copy = { ...this.money(withoutCategoryId(rule)), id };
    return rule.priceChanges ? { ...copy, priceChanges: rule.priceChanges.map((change) => this.money(change)) } : copy;
  }

  private entry(entry: Transaction): Transaction {
    const { recurringEntryId, occurrenceKey: key, transferGroupId, linkedWalletId, splits, ...own } = entry;
    const ruleId = recurringEntryId && this.ruleIds.map(recurringEntryId);
    const occurrenceDate = (key?.slice(-10) ?? entry.date) as DateKey;
    const id = ruleId
      ? this.entryIds.set(entry.id, occurrenceEntryId(ruleId, occurrenceDate))
      : this.entryIds.map(entry.id);
    const walletId = this.walletIds.get(linkedWalletId);
    return {
      ...this.money(withoutCategoryId(own)),
      id,
      ...(ruleId && { recurringEntryId: ruleId }),
      ...(ruleId && key && { occurrenceKey: occurrenceKey(ruleId, occurrenceDate) }),
      ...(splits && { splits: splits.map(withoutCategoryId) }),
      ...(transferGroupId && { transferGroupId: this.groupIds.map(transferGroupId) }),
      ...(walletId && { linkedWalletId: walletId }),
    };
  }

  private money<T extends MoneyRecord>(record: T): T {
    return record.rateUse ? { ...record, rateUse: this.rateUse(record.rateUse) } : record;
  }

  private rateUse(use: RateUse): RateUse {
    const { policyId, overridePolicy } = use;
    return {
      ...use,
      ...(policyId !== undefined && { policyId: this.policyIds.map(policyId) }),
      ...(overridePolicy && { overridePolicy: { ...overridePolicy, id: this.policyIds.map(overridePolicy.id) } }),
    };
  }

  private tombstone(tombstone: Tombstone): Tombstone {
    const walletId = this.walletIds.map(this.wallet.settings.walletId);
    return { ...tombstone, walletId, entityId: this.deletedId(tombstone) };
  }

  private deletedId({ entityType, entityId }: Tombstone): string {
    switch (entityType) {
      case 'recurring_rule':
        return this.ruleIds.map(entityId);
      case 'account':
        return this.walletIds.map(entityId);
      case 'entry': {
        const known = this.entryIds.get(entityId);
        const [, ruleId, date] = /^recurring-(.+)-(\d{4}-\d\d-\d\d)$/.exec(entityId) ?? [];
        if (known || !ruleId) return known ?? this.entryIds.map(entityId);
        return this.entryIds.set(entityId, occurrenceEntryId(this.ruleIds.map(ruleId), date as DateKey));
      }
    }
  }

  private settings(walletName: string): WalletSettings {
    const { settings } = this.wallet;
    const savingsGoals = copySavingsGoals(settings.savingsGoals, this.newId);
    const debts = copyDebts(settings.debts, this.newId, this.entryIds.map);
    const ratePolicies = settings.ratePolicies?.map((policy) => ({ ...policy, id: this.policyIds.map(policy.id) }));
    return {
      ...omit(settings, [
        'categoryIdentities',
        'backupReminderNotificationId',
        'backupChangesDismissedBasis',
        'backupCoverage',
        'lastBackupAt',
      ]),
      walletId: this.walletIds.map(settings.walletId),
      walletName,
      ...(savingsGoals && { savingsGoals }),
      ...(debts && { debts }),
      ...(ratePolicies && { ratePolicies }),
      cloud: {},
      biometricEnabled: false,
      backupReminder: 'off',
      transactionsAtLastBackup: 0,
      transactionsAtLastReminder: 0,
      updatedAt: new Date().toISOString(),
    };
  }
}

/** The copy's categories have ids of their own. */
function withoutCategoryId<T extends { readonly categoryId?: string }>(record: T): Omit<T, 'categoryId'> {
  return omit(record, ['categoryId']);
}

/** A copy to share: it stands alone, and nothing in it belongs to this device. */
export function standaloneWalletCopy(wallet: Wallet): Wallet {
  const detached = detachTransfers(wallet, ({ transferGroupId }) => Boolean(transferGroupId), new Date().toISOString());
  const [copy] = copyWallets([detached], []) as [Wallet];
  const ratePolicies = copy.settings.ratePolicies?.map((policy) => ({ ...policy, reviewEveryDays: 0 }));
  const standalone: Wallet = { ...copy, settings: { ...copy.settings, ...(ratePolicies && { ratePolicies }) } };
  assertTransferIntegrity([standalone]);
  return standalone;
}
