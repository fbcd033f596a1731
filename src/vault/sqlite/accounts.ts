import { categoryReference } from '../../ledger/categories/identities';
import { SYSTEM_ACCOUNT_IDS, systemAccountId } from '../../ledger/postings';
import type { EntryType, Wallet } from '../../ledger/types';
import type { SqlDatabase } from '../../platform/databaseContract';
import { ownValue } from '../../platform/ownValue';
import { insertRows, LEDGER_ACCOUNTS, type LedgerAccount, replacing, selectRows } from './rows';

export const assetAccount = (walletId: string) => `${walletId}:asset:primary`;

/** The account of a category keeps its id when the category is renamed. */
export function categoryAccount(wallet: Wallet, type: EntryType, name: string): string {
  return `${wallet.settings.walletId}:${type}:${categoryReference(wallet, type, name)}`;
}

export function storedCategoryColor(wallet: Wallet, type: EntryType, name: string): string | undefined {
  return ownValue(wallet.categoryColors[type], name);
}

const SYSTEM_ACCOUNTS = [
  [SYSTEM_ACCOUNT_IDS.opening, 'Opening balance'],
  [SYSTEM_ACCOUNT_IDS.reconciliation, 'Balance correction'],
  [SYSTEM_ACCOUNT_IDS.fxRounding, 'FX rounding'],
  [SYSTEM_ACCOUNT_IDS.transferClearing, 'Transfer clearing'],
] as const;

/** Writes the accounts of one wallet, each at most once. */
export class WalletAccounts {
  private readonly written = new Set<string>();

  private constructor(
    private readonly connection: SqlDatabase,
    private readonly wallet: Wallet,
    private readonly stored: readonly LedgerAccount[],
  ) {}

  static async open(connection: SqlDatabase, wallet: Wallet): Promise<WalletAccounts> {
    const stored = await selectRows(connection, LEDGER_ACCOUNTS, 'WHERE wallet_id = ?', [wallet.settings.walletId]);
    return new WalletAccounts(connection, wallet, stored);
  }

  /** The accounts that a wallet has even without an entry: its money, the hidden ones and its listed categories. */
  async writeListed(): Promise<void> {
    const { settings, categories } = this.wallet;
    const { walletId, walletName, createdAt } = settings;
    await this.insert({ id: assetAccount(walletId), type: 'asset', name: walletName, visible: 1, createdAt });
    for (const [suffix, name] of SYSTEM_ACCOUNTS) {
      await this.insert({ id: systemAccountId(walletId, suffix), type: 'equity', name, visible: 0, createdAt });
    }
    for (const type of ['income', 'expense'] as const) {
      for (const [index, name] of categories[type].entries()) await this.category(type, name, createdAt, index);
    }
  }

  /** The id of a category's account, which stands from now on. */
  async category(type: EntryType, name: string, createdAt: string, sortOrder = 0): Promise<string> {
    const id = categoryAccount(this.wallet, type, name);
    if (this.written.has(id)) return id;
    const color = storedCategoryColor(this.wallet, type, name) || null;
    await this.insert({ id, type, name, visible: 1, color, sortOrder, createdAt });
    this.written.add(id);
    return id;
  }

  private insert(
    account: Omit<LedgerAccount, 'walletId' | 'currency' | 'color' | 'sortOrder'> & Partial<LedgerAccount>,
  ) {
    const { walletId, baseCurrency } = this.wallet.settings;
    return insertAccount(
      this.connection,
      { walletId, currency: baseCurrency, color: null, sortOrder: 0, ...account },
      this.stored,
    );
  }
}

/** Writes an account unless it is stored as it is. A stored one keeps its type, its wallet and its creation time. */
export async function insertAccount(
  connection: SqlDatabase,
  account: LedgerAccount,
  storedAccounts: readonly LedgerAccount[],
): Promise<void> {
  const stored = storedAccounts.find((candidate) => candidate.id === account.id);
  const unchanged =
    stored?.name === account.name &&
    stored.currency === account.currency &&
    stored.visible === account.visible &&
    stored.color === account.color &&
    stored.sortOrder === account.sortOrder;
  if (unchanged) return;
  const onConflict = replacing(LEDGER_ACCOUNTS, 'id', ['type', 'walletId', 'createdAt']);
  await insertRows(connection, LEDGER_ACCOUNTS, [account], onConflict);
}
