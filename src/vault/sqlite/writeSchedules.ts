import { revisionOf } from '../../ledger/entryFields';
import { decimalRateToRational } from '../../ledger/postings';
import type { RecurringRule, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { assetAccount, type WalletAccounts } from './accounts';
import { recordDeletions } from './deletionRecords';
import { insertRows, replacing, SCHEDULES, type ScheduleRow, selectRows } from './rows';
import { scheduleDetails } from './storedFields';

/** Brings the stored schedules of a wallet to the wallet's own; only those that changed are written. */
export async function writeSchedules(
  connection: SqlDatabase,
  wallet: Wallet,
  accounts: WalletAccounts,
  { deviceId, now, full }: { readonly deviceId: string; readonly now: string; readonly full: boolean },
): Promise<void> {
  const { walletId } = wallet.settings;
  const stored = await selectRows(connection, SCHEDULES, 'WHERE wallet_id = ?', [walletId]);
  const current = new Set(wallet.recurringEntries.map((rule) => rule.id));
  const removed = stored.filter((row) => !current.has(row.id));
  // What a restored wallet lacks was deleted by nobody.
  if (!full) {
    await recordDeletions(connection, { walletId, entityType: 'recurring_rule', deletedAt: now, deviceId }, removed);
  }
  for (const { id } of removed) {
    await connection.run('DELETE FROM recurring_rules WHERE id = ? AND wallet_id = ?', [id, walletId]);
  }
  const storedById = new Map(stored.map((row) => [row.id, row]));
  const changed: ScheduleRow[] = [];
  for (const rule of wallet.recurringEntries) {
    const categoryAccountId = await accounts.category(rule.type, rule.category, wallet.settings.createdAt);
    const known = storedById.get(rule.id);
    const row = scheduleRow(rule, walletId, categoryAccountId, known);
    if (!known || !sameRow(row, known)) changed.push(row);
  }
  await insertRows(connection, SCHEDULES, changed, replacing(SCHEDULES, 'id'));
}

const sameRow = (row: ScheduleRow, stored: ScheduleRow) =>
  (Object.keys(row) as (keyof ScheduleRow)[]).every((field) => row[field] === stored[field]);

function scheduleRow(
  rule: RecurringRule,
  walletId: string,
  categoryAccountId: string,
  stored: ScheduleRow | undefined,
): ScheduleRow {
  const income = rule.type === 'income';
  const { numerator, denominator } = decimalRateToRational(rule.rateText ?? rule.exchangeRate);
  return {
    id: rule.id,
    details: scheduleDetails(rule),
    walletId,
    title: rule.title,
    sourceAccountId: income ? categoryAccountId : assetAccount(walletId),
    targetAccountId: income ? assetAccount(walletId) : categoryAccountId,
    amountMinor: rule.originalAmount,
    currency: rule.originalCurrency,
    baseAmountMinor: rule.amount,
    rateNumerator: numerator,
    rateDenominator: denominator,
    frequency: rule.frequency,
    // A schedule without a start counts from the date it first stood at, which moves on afterwards.
    startDate: rule.startDate ?? stored?.startDate ?? rule.nextDate,
    nextDate: rule.nextDate,
    lastProcessedDate: rule.lastProcessedDate ?? null,
    mode: rule.mode ?? 'auto_post',
    active: rule.active ? 1 : 0,
    revision: revisionOf(rule),
  };
}
