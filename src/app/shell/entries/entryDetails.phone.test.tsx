import { beforeEach, expect, jest, test } from '@jest/globals';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addCalendarDays, dateKey } from '../../../ledger/dates';
import { testWallet } from '../../../ledger/testing/records';
import type { StoredReceipt, Transaction, Wallet } from '../../../ledger/types';
import { configureFormatting, formatDate } from '../../../localization/formattingStore';
import { base64ToBytes } from '../../../platform/base64';
import { testPicker } from '../../../platform/testing/pickers';
import { vaultRepository } from '../../../vault/repository';
import { FULL_ENTRY, FULL_RULE } from '../../../vault/testing/fullRecords';
import { unlockedVault } from '../../root';
import { openApp } from '../../testing/openApp';

jest.mock('../../../platform/pickers', () => jest.requireActual('../../../platform/testing/pickers'));
jest.spyOn(vaultRepository, 'save').mockResolvedValue();
configureFormatting('en-IE', 'EUR');

const PDF = 'JVBERi0xLjQK';
const today = dateKey(new Date());
const receipt = (name: string): StoredReceipt => ({ id: name, name, mimeType: 'application/pdf', data: PDF });
const inCloud: StoredReceipt = { id: 'c', name: 'Ticket', mimeType: 'image/png', sha256: '0'.repeat(64), size: 4 };

/** An entry with everything that one can have, and the next one of its schedule. */
const { needsRateReview: _, ...reviewed } = FULL_ENTRY;
const pass: Transaction = {
  ...reviewed,
  status: 'posted',
  date: today,
  receipts: [receipt('Bill'), receipt('Map'), inCloud],
};
const next: Transaction = { ...reviewed, id: 'next', date: addCalendarDays(today, 35), receipts: [receipt('Offer')] };

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
let wallet: () => Wallet | undefined;

beforeEach(async () => {
  const root = await openApp(testWallet({}, { transactions: [next, pass], recurringEntries: [FULL_RULE] }));
  wallet = () => unlockedVault(root)?.wallet;
  await press(/^Museum pass/);
  await screen.findByText('Receipts');
});

test('the details of an entry tell all that it has, and its receipts come and go one by one', async () => {
  const day = formatDate(today, { weekday: 'short', month: 'short', day: 'numeric', year: 'numeric' });
  for (const fact of [
    'Museum pass, Expense, −€10.00',
    'Category, Subscriptions',
    `Date, ${day}`,
    'Repeats, Every 5 weeks',
    'Original amount, US$12.50, 1 USD = 0.8 EUR',
    'Note, Two lines,\nas typed',
  ]) {
    expect(screen.getByLabelText(fact)).toBeTruthy();
  }
  expect(screen.getByText('Reference estimate dated 1 Jan 2025')).toBeTruthy();

  const receipts = () => wallet()?.transactions[1]?.receipts?.map(({ name }) => name);
  expect(screen.queryByText('Add file')).toBeNull(); // three are the most
  await press(/^Remove receipt .*Map/);
  await waitFor(() => expect(receipts()).toEqual(['Bill', 'Ticket']));
  await waitFor(() => expect(screen.queryByText('Saving…')).toBeNull());
  const bytes = base64ToBytes(PDF);
  testPicker.choice = {
    name: 'Refund.pdf',
    size: bytes.length,
    bytes: async () => bytes,
    release: async () => undefined,
  };
  await new Promise((resolve) => setTimeout(resolve, 650)); // sooner it would pass for a double tap on the bin
  await fireEvent.press(await screen.findByText('Add file'));
  await waitFor(() => expect(receipts()).toEqual(['Bill', 'Ticket', 'Refund.pdf']));
  expect(await screen.findByText('Refund.pdf')).toBeTruthy();
  expect(wallet()?.transactions[0]).toMatchObject(next);
});

test.each([
  ['Edit only this entry', ['Museum pass', 'Year pass']],
  ['Edit this and future entries', ['Year pass', 'Year pass']],
])('"%s" does', async (choice, titles) => {
  await press('Edit Transaction');
  await press(choice);
  await fireEvent.changeText(await screen.findByLabelText('Transaction name'), 'Year pass');
  await press('Save Transaction');
  await waitFor(() => expect(wallet()?.transactions.map(({ title }) => title)).toEqual(titles));
});

test.each([
  ['Delete only this entry', ['next'], 1],
  ['Delete this and future entries', [], 0],
])('"%s" does', async (choice, left, schedules) => {
  await press('Delete Transaction');
  await press(choice);
  await waitFor(() => expect(wallet()?.transactions.map(({ id }) => id)).toEqual(left));
  expect(wallet()?.recurringEntries).toHaveLength(schedules);
});
