import { beforeAll, expect, test, vi } from 'vitest';
import { withBudget } from '../ledger/budgets/prepareBudgets';
import { TEST_TIME, testEntry, testInput } from '../ledger/testing/records';
import { testSnapshot } from '../ledger/testing/TestVault';
import type { Transaction } from '../ledger/types';
import { previewCurrencyChange } from '../ledger/wallet/currencyChange';
import { previewWalletRemoval } from '../ledger/wallet/removal';
import { captureWalletContext } from '../ledger/walletContext';
import { secureItems } from '../platform/secureItems';
import { StorageFullError } from '../platform/storageFull';
import type { DataKey } from '../vault/keys';
import { vaultRepository } from '../vault/repository';
import type { RecoveryReplacement } from '../vault/security/credentialChange';
import { updateBackupReminder } from './commands/backupReminder';
import { reconcile, updateOpeningBalance } from './commands/balance';
import { enableSetupBiometrics, setBiometricEnabled } from './commands/biometricUnlock';
import { changeCategory, changeCategoryColor } from './commands/categories';
import { rekeyVault } from './commands/encryptionKey';
import {
  confirmTransaction,
  deleteTransaction,
  restoreTransaction,
  saveTransaction,
  updateReceipts,
  updateTransaction,
} from './commands/entries';
import { confirmImport, importAsNewWallet, mergeImport } from './commands/imports';
import { changePassphrase } from './commands/passphrase';
import { changeDebts, changeGoals, updateBudgets } from './commands/planning';
import { chooseAppearance, chooseAppLanguage, updatePreferences } from './commands/preferences';
import { rotateRecovery } from './commands/recoveryPhrase';
import { changeSavedRates } from './commands/savedRates';
import { deleteOne } from './commands/walletManagement';
import { changeWalletCurrency, switchWallet } from './commands/wallets';
import { changeReminders } from './duties/reminders/changeReminders';
import { setPreparedImport } from './gate/preparedImport';
import { DEADLINES } from './reminderKinds';
import { type Root, unlockedVault } from './root';
import { updateDeviceSettings } from './storeDeviceSettings';
import { openedVault, PASSPHRASE } from './testing/testRoot';

const NEXT = 'eleven brass lanterns above the pier';
const DAY = '2026-12-31';
const PAIR = { from: 'CHF', to: 'EUR' };
const RATE = {
  ...PAIR,
  confirmed: true,
  origin: { ...PAIR, version: 1, kind: 'manual', rateText: '1.05', confirmedAt: TEST_TIME },
  scope: 'month',
  startsOn: DAY,
  reviewEveryDays: 30,
} as const;

const open = (root: Root) => unlockedVault(root) ?? expect.fail('the vault is locked');
const entryOf = (root: Root) => open(root).wallet.transactions[0] as Transaction;
const receipt = { id: 'r', name: 'Bill.pdf', mimeType: 'application/pdf', data: 'JVBERi0=' } as const;

const LIMIT = { period: 'monthly', category: 'Eating out', limitText: '200', rollover: {} } as const;
const LOAN = {
  counterparty: 'A neighbour',
  direction: 'payable',
  principalText: '20',
  openedOn: DAY,
  dueOn: '',
  memo: '',
} as const;

/** Shows a backup that has one entry more than the open wallet. */
function withPreview(root: Root): Root {
  const { header, dataKey, profile, wallet } = open(root);
  const transactions = [...wallet.transactions, testEntry({ id: `entry-${wallet.transactions.length}` })];
  const snapshot = testSnapshot({ ...wallet, transactions });
  setPreparedImport(root, { header, dataKey: dataKey.slice() as DataKey, snapshot: { ...snapshot, profile } });
  return root;
}

const confirm = ({ phrase, confirmationIndexes, confirm }: RecoveryReplacement) =>
  confirm(confirmationIndexes.map((index) => phrase.split(' ')[index] ?? ''));

/**
 * What somebody does about an open vault, in an order in which each has something to do. Only the deletion of everything
 * is missing: once begun, the next start finishes it.
 */
const COMMANDS: Readonly<Record<string, (root: Root) => Promise<unknown>>> = {
  enableSetupBiometrics,
  setBiometricEnabled: (root) => setBiometricEnabled(root, false),
  chooseAppLanguage: (root) => chooseAppLanguage(root, 'fr'),
  chooseAppearance: (root) => chooseAppearance(root, 'dark'),
  updatePreferences: (root) => updatePreferences(root, { walletName: 'Household' }),
  updateDeviceSettings: (root) => updateDeviceSettings(root, { autoLockSeconds: 900 }),
  updateBackupReminder: (root) => updateBackupReminder(root, 'weekly'),
  changeReminders: (root) => changeReminders(root, DEADLINES, true),
  changeCategoryColor: (root) => changeCategoryColor(root, 'expense', 'Eating out', '#123456'),
  changeCategory: (root) =>
    changeCategory(root, { kind: 'add', name: 'Boats', color: '#654321', basis: open(root).wallet }),
  changeSavedRates: (root) => changeSavedRates(root, { kind: 'save', review: RATE }),
  updateOpeningBalance: (root) => updateOpeningBalance(root, 5000),
  reconcile: (root) => reconcile(root, '80', DAY),
  saveTransaction: (root) => saveTransaction(root, testInput(open(root).wallet, { status: 'pending_confirmation' })),
  confirmTransaction: (root) => confirmTransaction(root, entryOf(root), DAY),
  updateTransaction: (root) =>
    updateTransaction(root, entryOf(root).id, testInput(open(root).wallet, { name: 'Supper' }), false),
  updateReceipts: (root) => {
    const { id, revision = 1 } = entryOf(root);
    return updateReceipts(root, captureWalletContext(open(root).wallet), id, revision, [receipt]);
  },
  deleteTransaction: (root) => deleteTransaction(root, entryOf(root).id, false),
  restoreTransaction: (root) => restoreTransaction(root, { id: root.state.get().lastDeletion?.id ?? '' }),
  changeWalletCurrency: (root) => {
    const { wallet, wallets } = open(root);
    return changeWalletCurrency(
      root,
      previewCurrencyChange(wallet, wallets, { currency: 'CHF', name: 'Alps', openingBalanceText: '0' }, 'alps'),
    );
  },
  switchWallet: (root) => switchWallet(root, open(root).wallets[0]?.settings.walletId ?? ''),
  updateBudgets: (root) => {
    const { wallet } = open(root);
    return updateBudgets(root, withBudget(wallet, LIMIT), wallet.budgets);
  },
  changeDebts: (root) => changeDebts(root, { kind: 'create', ...LOAN }),
  changeGoals: (root) => changeGoals(root, { kind: 'create', name: 'Boat', targetText: '900' }),
  importAsNewWallet: (root) => importAsNewWallet(withPreview(root)),
  mergeImport: (root) => mergeImport(withPreview(root), new Map()),
  confirmImport: (root) => confirmImport(withPreview(root)),
  deleteOne: (root) => {
    const { wallet, wallets } = open(root);
    return deleteOne(root, previewWalletRemoval(wallets, wallet.settings.walletId), PASSPHRASE, true);
  },
  changePassphrase: (root) => changePassphrase(root, PASSPHRASE, NEXT),
  rotateRecovery: async (root) => confirm(await rotateRecovery(root, NEXT)),
  rekeyVault: async (root) => confirm(await rekeyVault(root, NEXT, PASSPHRASE)),
};

let root: Root;
beforeAll(async () => {
  ({ root } = await openedVault());
});

/** Everything that the pages show, but for what they say about a failure. */
function shown() {
  const { notice: _notice, error: _error, preparedImport: _preview, ...state } = root.state.get();
  return { ...state, remindersOn: root.deadlineReminders.get().enabled };
}

/** Runs the command, and gives what its page or the shell then says about it. */
async function failureOf(command: (root: Root) => Promise<unknown>): Promise<string> {
  root.state.set({ notice: '', error: '' });
  const rejection = await command(root).then(
    () => '',
    (error: Error) => error.message,
  );
  const { notice, error } = root.state.get();
  const { failedChange } = root.deadlineReminders.get();
  return rejection || notice || error || (failedChange === undefined ? '' : DEADLINES.notChanged);
}

test.each(Object.entries(COMMANDS))('%s leaves nothing behind when storage refuses it, and says so', async (_, run) => {
  const before = shown();
  const full = new StorageFullError('device');
  const refusals = [
    vi.spyOn(secureItems, 'set').mockRejectedValue(full),
    vi.spyOn(secureItems, 'remove').mockRejectedValue(full),
    vi.spyOn(vaultRepository, 'save').mockRejectedValue(full),
    vi.spyOn(vaultRepository, 'replace').mockRejectedValue(full),
  ];
  expect(await failureOf(run)).not.toBe('');
  expect(shown()).toEqual(before);
  for (const refusal of refusals) refusal.mockRestore();
  await run(root);
  expect(shown()).not.toEqual(before);
});
