/*
 * Plays random sequences of steps on the entry form and checks that what it shows agrees with what
 * the vault stores. A step is a deed that changes the draft, a look elsewhere and back, a sync
 * that changes a saved rate, or a save that stores the entry and opens another. Each step carries
 * one number from which its choices are derived, so a run can be repeated from its steps alone.
 * Vault and open entry carry over between the steps of a run, while each run begins from the same
 * snapshot.
 */
import * as fc from 'fast-check';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { isTransferFee } from '../../../ledger/entryFields';
import type { TestVault } from '../../../ledger/testing/TestVault';
import type { DateKey } from '../../../ledger/types';
import { shownFacts, storedFacts } from '../testing/formFacts';
import { openWallet, playedVault, withSavedDollars } from '../testing/playedVault';
import { TypedEntry } from '../testing/TypedEntry';
import {
  changeRate,
  changeWalletAmount,
  editConversion,
  offeredRate,
  switchConversion,
  takePreviousRate,
} from './conversionChanges';
import {
  changeAction,
  changeAmount,
  changeCurrency,
  changeDate,
  changeReceivedAmount,
  chooseCategory,
  chooseNewCategory,
  type DraftChange,
} from './draftChanges';
import {
  choosesCategory,
  destinationCurrency,
  hasOtherSide,
  isDue,
  isForeign,
  offeredActions,
  otherWallets,
} from './draftMeaning';
import { EntryIssue } from './entryIssue';

const TODAY: DateKey = '2025-03-31';
/** After a flight west. */
const YESTERDAY: DateKey = '2025-03-30';
/**
 * Some of these may be refused when saved. The run then goes on with the same entry still open.
 */
const AMOUNTS = ['10', '7', '100', '1500', '2.50', '1234.5', '0.01', '-20', ''];
const RATES = ['0.9', '0.0067', '150'];
/**
 * Besides plain names, these hold replacement patterns of String.replace, property names that
 * ordinary objects inherit, and text in another script.
 */
const NAMES = ['Lunch', '$& $1', '__proto__', 'constructor', 'شاي'];
const DATES: readonly DateKey[] = [TODAY, '2025-03-10', '2025-03-04', '2025-04-02'];

/** What a person can do on the open form. Nothing where the form does not offer it. */
const DEEDS: Readonly<Record<string, (entry: TypedEntry, n: number) => DraftChange | undefined>> = {
  name: (_, n) => ({ name: pick(NAMES, n) }),
  note: (_, n) => ({ memo: pick(NAMES, n) }),
  amount: (_, n) => changeAmount(pick(AMOUNTS, n)),
  type: ({ context }, n) => ifAny(offeredActions(context), n, changeAction),
  currency: ({ draft }, n) =>
    draft.action === 'adjusted' ? undefined : changeCurrency(pick(['EUR', 'USD', 'JPY', 'KWD'], n)),
  // The entry's own date is among the choices, so a draft can leave it and come back, which brings
  // the entry's own rate back into play.
  date: ({ context: { edited } }, n) =>
    isTransferFee(edited) ? undefined : changeDate(pick([edited?.date ?? TODAY, ...DATES], n)),
  paid: ({ draft, context }, n) =>
    !isDue(draft, context) || draft.action === 'adjusted' || isTransferFee(context.edited)
      ? undefined
      : { postedChoice: n % 2 > 0 },
  category: ({ draft, context }, n) =>
    choosesCategory(draft) ? chooseCategory(pick(sharedCategoryNames(context.wallet), n)) : undefined,
  newCategory: ({ draft }, n) =>
    choosesCategory(draft) ? chooseNewCategory({ name: pick(NAMES, n), color: '#000000' }) : undefined,
  otherField: ({ draft, context }) =>
    isForeign(draft, context) ? switchConversion(draft.conversionInput === 'rate' ? 'amount' : 'rate') : undefined,
  conversion: ({ draft, context }, n) => {
    if (!isForeign(draft, context)) return undefined;
    if (draft.conversionInput === 'amount') return changeWalletAmount(pick(AMOUNTS, n));
    // A held rate cannot be typed over, so the deed first releases it, and a later one may type a
    // rate.
    return draft.heldRateUse ? editConversion() : changeRate(pick(RATES, n));
  },
  previousRate: ({ draft, context }) =>
    isForeign(draft, context) && offeredRate(draft) ? takePreviousRate() : undefined,
  wallet: ({ draft, context }, n) =>
    context.edited || !hasOtherSide(draft, context)
      ? undefined
      : ifAny(otherWallets(context), n, ({ settings }) => ({ destinationWalletId: settings.walletId })),
  received: ({ draft, context }, n) =>
    hasOtherSide(draft, context) ? changeReceivedAmount(pick(AMOUNTS, n)) : undefined,
  fee: ({ draft, context }, n) => {
    if (context.edited || !hasOtherSide(draft, context)) return undefined;
    const arrives = Number(draft.amountText) - 1;
    const inAmount = { destinationAmountText: arrives.toFixed(2), arrivesWhole: false };
    // An odd n also takes the fee out of what arrives: of 100, 99.00 arrives. Setting arrivesWhole
    // to false keeps a later change of the amount from overwriting that while the currencies stay
    // the same.
    return () => ({ transferFeeText: '1', ...(n % 2 > 0 && inAmount) });
  },
};

/**
 * Repeated names act as weights: save is four of 22 choices, look two and sync one. Without
 * noBias, fast-check would favour small and extreme numbers, and so the same few entries and
 * options.
 */
const steps = fc.array(
  fc.noBias(
    fc.record({
      does: fc.constantFrom(...Object.keys(DEEDS), 'look', 'look', 'sync', 'save', 'save', 'save', 'save'),
      n: fc.nat(999),
    }),
  ),
  { minLength: 20, maxLength: 40, size: 'max' },
);

// Only Date is faked, so timers keep running; open sets the day.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test('what the form showed is what is stored, and nothing else changes', { timeout: 60_000 }, async () => {
  const start = playedVault().snapshot;
  await fc.assert(
    fc.property(steps, (played) => {
      const vault = playedVault();
      vault.snapshot = start;
      // The first step's number also picks the entry that the run opens with.
      let entry = open(vault, played[0]?.n ?? 0);
      for (const { does, n } of played) {
        if (does === 'look') look(entry, n);
        else if (does === 'sync') sync(vault, entry, n);
        else if (does !== 'save') act(entry, DEEDS[does]?.(entry, n));
        else if (save(vault, entry)) entry = open(vault, n);
      }
    }),
    { numRuns: 60 },
  );
});

/** Any entry of any wallet, or a new one. */
function open(vault: TestVault, n: number): TypedEntry {
  openWallet(vault, pick(['wallet-a', 'wallet-a', 'savings', 'tokyo'], n));
  // An index past the end of the list gives undefined, which means a new entry. The shifts let one
  // number make several choices: 6 picks savings, its second transaction, en-US and TODAY.
  const edited = vault.snapshot.wallet.transactions[(n >> 2) % 16];
  const locale = pick(['en-US', 'de-DE', 'ar-EG-u-nu-arab'], n >> 1);
  const today = pick([TODAY, YESTERDAY], n >> 6);
  // Noon without an offset is local time, so the date is the same in whatever time zone the test
  // runs.
  vi.setSystemTime(new Date(`${today}T12:00`));
  const entry = new TypedEntry(vault, {
    locale,
    today,
    ...(edited && { edited }),
    draft: { title: 'New', category: 'Bills', amount: '20' },
  });
  if (!edited) return entry.change(changeAction(pick(['moved', 'spent'], n >> 7)));
  // An edited entry must show its stored facts before anything is done to it.
  expect(shownFacts(entry)).toEqual(storedFacts(vault, edited));
  return entry;
}

/** An amount that somebody typed never becomes money of another currency by itself. */
function act(entry: TypedEntry, change: DraftChange = {}): void {
  const received = () => [entry.draft.destinationAmountText, destinationCurrency(entry.draft, entry.context)];
  const [typed, currency] = received();
  entry.change(change);
  // The same text in another currency would be different money: 90 typed for a euro wallet must
  // not stay as 90 yen. An amount that arrives whole is exempt, since nobody typed it.
  if (typed && typed === received()[0] && !entry.draft.arrivesWhole) expect(received()[1]).toBe(currency);
}

/** At another type or at the other way to enter the conversion, and back. */
function look(entry: TypedEntry, n: number): void {
  const shown = shownFacts(entry);
  const { action, category, conversionInput } = entry.draft;
  if (n % 2 > 0 && shown.inWallet) {
    entry.change(switchConversion(conversionInput === 'rate' ? 'amount' : 'rate'), switchConversion(conversionInput));
  } else {
    entry.change(ifAny(offeredActions(entry.context), n >> 1, changeAction) ?? {});
    // The category is chosen again along with the type, so that both are back before the
    // comparison.
    entry.change(changeAction(action), chooseCategory(category));
  }
  expect(shownFacts(entry)).toEqual(shown);
}

/** Another device saves a rate. It replaces only one that was applied. */
function sync(vault: TestVault, entry: TypedEntry, n: number): void {
  const shown = shownFacts(entry);
  vault.commit((wallet) => ({ wallet: withSavedDollars(wallet, pick(RATES, n)) }));
  // Read before the empty change below, which may replace the held rate and with it the answer.
  const applied = entry.draft.heldRateUse?.retrieval === 'saved-policy';
  entry.change({});
  if (!applied) expect(shownFacts(entry)).toEqual(shown);
}

/** Answers whether the form accepted what stands on it. */
function save(vault: TestVault, entry: TypedEntry): boolean {
  // Taken before saving, because the checks below compare with the entries as they stood then.
  const before = vault.wallets;
  const shown = shownFacts(entry);
  try {
    entry.save();
  } catch (error) {
    // Nobody can edit the shares of a split.
    if (error instanceof EntryIssue || String(error).includes('Review each split amount')) return false;
    throw error;
  }
  const known = new Map(before.flatMap(({ transactions }) => transactions.map((each) => [each.id, each] as const)));
  const { transactions } = vault.snapshot.wallet;
  const { edited } = entry.context;
  // A new entry has no id to look for, so it is found by an unknown id and the shown action; the
  // id alone would also match any further record stored by the same save.
  const stored = transactions.find(({ id, action }) =>
    edited ? id === edited.id : !known.has(id) && action === shown.action,
  );
  if (stored) expect(storedFacts(vault, stored)).toEqual(shown);
  else expect([shown.action, edited]).toEqual(['adjusted', undefined]); // the balance was right
  for (const each of vault.wallets.flatMap((wallet) => wallet.transactions)) {
    // The first test of transferGroupId matters: without it, two missing ids would be equal, and
    // entries outside transfers would pass as touched.
    const touched = each === stored || (each.transferGroupId && each.transferGroupId === stored?.transferGroupId);
    // toBe asks for the very same object, so even an equal copy fails, and so does an unexpected
    // new entry, which has no known counterpart.
    if (!touched) expect(each).toBe(known.get(each.id));
  }
  return true;
}

function pick<T>(list: readonly T[], n: number): T {
  // Wraps round the list, so 7 picks the second of three items. The list must not be empty; ifAny
  // guards the lists that may be.
  return list[n % list.length] as T;
}

function ifAny<T>(list: readonly T[], n: number, change: (item: T) => DraftChange): DraftChange | undefined {
  return list.length > 0 ? change(pick(list, n)) : undefined;
}
