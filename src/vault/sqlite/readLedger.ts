import { currentCategoryName } from '../../ledger/categories/identities';
import type {
  EntryType,
  ExchangeRateSource,
  RecurringRule,
  Tombstone,
  Transaction,
  VaultSnapshot,
  Wallet,
  WalletSettings,
} from '../../ledger/types';
import { findWallet } from '../../ledger/wallets';
import { precisionDigits } from '../../localization/currencies';
import type { SqlDatabase } from '../../platform/databaseContract';
import { withLaterMembers } from './laterMembers';
import {
  columnList,
  ENTRIES,
  LEDGER_ACCOUNTS,
  type LedgerAccount,
  POSTINGS,
  type PostingRow,
  SCHEDULES,
  type ScheduleRow,
  type StoredEntryRow,
  selectRows,
  TOMBSTONES,
  WALLET_DOCUMENTS,
  type WalletDocument,
} from './rows';
import { openingEntryId, rememberEntries } from './writeEntries';

/** The stored snapshot, or nothing when there is none. Its list of wallets is always there. */
export async function loadRelationalSnapshot(connection: SqlDatabase): Promise<VaultSnapshot | undefined> {
  const metadata = (key: string) =>
    connection.first<{ value: string; updatedAt: string }>(
      'SELECT value, updated_at AS updatedAt FROM app_metadata WHERE key = ?',
      [key],
    );
  const profile = await metadata('profile');
  const active = await metadata('active_wallet_id');
  if (!profile || !active) return undefined;
  const wallets: Wallet[] = [];
  for (const document of await selectRows(connection, WALLET_DOCUMENTS, 'ORDER BY updated_at')) {
    wallets.push(await loadWallet(connection, document));
  }
  const wallet = findWallet(wallets, active.value) ?? wallets[0];
  if (!wallet) return undefined;
  const activeWalletId = wallet.settings.walletId;
  return { profile: JSON.parse(profile.value), wallet, wallets, activeWalletId, savedAt: profile.updatedAt };
}

async function loadWallet(connection: SqlDatabase, document: WalletDocument): Promise<Wallet> {
  const { walletId } = document;
  const settings: WalletSettings = JSON.parse(document.settings);
  const accountRows = await selectRows(connection, LEDGER_ACCOUNTS, 'WHERE wallet_id = ?', [walletId]);
  const accounts = new Map(accountRows.map((account) => [account.id, account]));
  const { openingBalance, transactions } = await loadEntries(connection, settings, accounts);
  const schedules = await selectRows(connection, SCHEDULES, 'WHERE wallet_id = ? ORDER BY next_date', [walletId]);
  const tombstones: Tombstone[] = await selectRows(connection, TOMBSTONES, 'WHERE wallet_id = ?', [walletId]);
  return withLaterMembers(connection, {
    openingBalance,
    transactions,
    recurringEntries: schedules.map((row) => recurringRule(row, settings, accounts)),
    tombstones,
    settings,
    budgets: JSON.parse(document.budgets),
    categories: JSON.parse(document.categories),
    categoryColors: JSON.parse(document.categoryColors),
  });
}

type Accounts = ReadonlyMap<string, LedgerAccount>;

/** An entry's row with what stands beside it, as JSON text. */
type FullEntryRow = StoredEntryRow & { readonly details: string | null; readonly rateQuote: string | null };

async function loadEntries(connection: SqlDatabase, settings: WalletSettings, accounts: Accounts) {
  const { walletId } = settings;
  const rows = await connection.all<FullEntryRow>(
    `SELECT ${columnList(ENTRIES)}, details_json AS details, quote_json AS rateQuote FROM entries
      LEFT JOIN entry_rate_details ON entry_rate_details.entry_id = id
      LEFT JOIN entry_rate_quotes ON entry_rate_quotes.entry_id = id
      WHERE wallet_id = ? ORDER BY occurred_at DESC, created_at DESC`,
    [walletId],
  );
  const postings = await loadPostings(connection, walletId);
  const transactions: Transaction[] = [];
  let openingBalance = 0;
  for (const row of rows) {
    const sides = postings.get(row.id);
    if (!sides) continue;
    const { asset, counter } = sidesOf(sides, accounts);
    if (row.id === openingEntryId(walletId)) {
      openingBalance = accounts.get(asset.accountId)?.type === 'asset' ? asset.baseAmountMinor : 0;
    } else {
      transactions.push(transaction(row, asset, accounts.get(counter.accountId), settings));
    }
  }
  // An entry without postings is passed over here. The next save shall find it, and remove it.
  if (postings.size === rows.length) rememberEntries(connection, walletId, transactions);
  return { openingBalance, transactions };
}

type Postings = [PostingRow, ...PostingRow[]];

async function loadPostings(connection: SqlDatabase, walletId: string): Promise<Map<string, Postings>> {
  const ofWallet = 'WHERE entry_id IN (SELECT id FROM entries WHERE wallet_id = ?) ORDER BY postings.rowid';
  const byEntry = new Map<string, Postings>();
  for (const posting of await selectRows(connection, POSTINGS, ofWallet, [walletId])) {
    const earlier = byEntry.get(posting.entryId);
    if (earlier) earlier.push(posting);
    else byEntry.set(posting.entryId, [posting]);
  }
  return byEntry;
}

/** The wallet's own side of an entry, and the side that says what the money was for. */
function sidesOf(postings: Postings, accounts: Accounts): { readonly asset: PostingRow; readonly counter: PostingRow } {
  const typeOf = (posting: PostingRow) => accounts.get(posting.accountId)?.type;
  const asset = postings.find((posting) => typeOf(posting) === 'asset') ?? postings[0];
  const category = postings.find((posting) => typeOf(posting) === 'income' || typeOf(posting) === 'expense');
  return { asset, counter: category ?? postings.find((posting) => posting !== asset) ?? postings[0] };
}

function transaction(
  row: FullEntryRow,
  asset: PostingRow,
  counter: LedgerAccount | undefined,
  settings: WalletSettings,
): Transaction {
  const { baseCurrency, currencyPrecision } = settings;
  const details: Partial<Transaction> = row.details === null ? {} : JSON.parse(row.details);
  const type: EntryType = asset.baseAmountMinor >= 0 ? 'income' : 'expense';
  const categoryType = counter?.type === 'income' || counter?.type === 'expense' ? counter.type : type;
  return withFields(details, {
    ...(row.rateQuote !== null && { rateQuote: JSON.parse(row.rateQuote) }),
    ...(currencyPrecision && {
      baseMinorDigits: precisionDigits(currencyPrecision, baseCurrency),
      originalMinorDigits: precisionDigits(currencyPrecision, asset.currency),
    }),
    id: row.id,
    categoryId: categoryIdOf(counter),
    title: row.title,
    category:
      row.action === 'moved'
        ? (details.category ?? transferName(settings, type))
        : (counter?.name ?? 'Balance correction'),
    categoryType,
    memo: row.memo,
    amount: Math.abs(asset.baseAmountMinor),
    originalAmount: Math.abs(asset.amountMinor),
    originalCurrency: asset.currency,
    baseCurrency,
    exchangeRate: rateOf(details.rateText, asset),
    exchangeRateSource: isRateSource(asset.rateSource) ? asset.rateSource : 'base',
    exchangeRateTimestamp: asset.rateTimestamp,
    type,
    action: row.action,
    status: row.status,
    autoGenerated: row.autoGenerated !== 0,
    revision: row.revision,
    occurrenceKey: row.occurrenceKey,
    recurringEntryId: row.recurringEntryId,
    transferGroupId: row.transferGroupId,
    linkedWalletId: row.linkedWalletId,
    date: row.date,
    createdAt: row.createdAt,
    updatedAt: row.updatedAt,
  });
}

/** Earlier versions did not store that a person had renamed "Transfer": the moves then go by its new name. */
const transferName = (settings: WalletSettings, type: EntryType) =>
  currentCategoryName({ settings } as Wallet, type, 'Transfer');

function recurringRule(row: ScheduleRow, settings: WalletSettings, accounts: Accounts): RecurringRule {
  const details: Partial<RecurringRule> = JSON.parse(row.details);
  const target = accounts.get(row.targetAccountId);
  const category = target?.type === 'expense' ? target : accounts.get(row.sourceAccountId);
  return withFields(details, {
    id: row.id,
    categoryId: categoryIdOf(category),
    title: row.title,
    category: category?.name ?? 'Other',
    amount: row.baseAmountMinor,
    originalAmount: row.amountMinor,
    originalCurrency: row.currency,
    baseCurrency: settings.baseCurrency,
    exchangeRate: rateOf(details.rateText, row),
    exchangeRateSource: details.exchangeRateSource ?? 'manual',
    exchangeRateTimestamp: details.exchangeRateTimestamp ?? settings.updatedAt,
    type: target?.type === 'asset' ? 'income' : 'expense',
    frequency: row.frequency,
    startDate: row.startDate,
    nextDate: row.nextDate,
    lastProcessedDate: row.lastProcessedDate,
    mode: row.mode,
    active: row.active !== 0,
    revision: row.revision,
  });
}

/** The account of a category ends in the category's id. */
function categoryIdOf(account: LedgerAccount | undefined): string | undefined {
  const id = account?.id.slice(account.id.lastIndexOf(':') + 1);
  return id?.startsWith('cat-') ? id : undefined;
}

const rateOf = (rateText: string | undefined, rate: Pick<PostingRow, 'rateNumerator' | 'rateDenominator'>) =>
  rateText === undefined ? rate.rateNumerator / rate.rateDenominator : Number(rateText);

const isRateSource = (source: string): source is ExchangeRateSource =>
  source === 'base' || source === 'manual' || source === 'cached' || source === 'online';

type Stored<Item> = { readonly [Field in keyof Item]: Item[Field] | null | undefined };

/** A record from its details and from what its rows say. A field that has no value there is absent. */
function withFields<Item extends object>(details: Partial<Item>, fields: Stored<Item>): Item {
  const record: Record<string, unknown> = { ...details, ...fields };
  for (const name in fields) if (fields[name] === null || fields[name] === undefined) delete record[name];
  return record as Item;
}
