/** What the entry editor holds while a person writes an entry down. Nothing here knows of React. */
import type { RatePolicyReview, WalletContext } from '../../../ledger/requests';
import type {
  DateKey,
  EntryAction,
  ExchangeRateSource,
  RateOrigin,
  RatePolicy,
  RateRetrieval,
  RateUse,
  RecurringFrequency,
  RecurringInterval,
  RecurringMode,
  ReferenceQuote,
  Transaction,
  Wallet,
} from '../../../ledger/types';

/** Stands for the category that is created together with the entry, and so differs from every name. */
export const NEW_CATEGORY = Symbol('new category');

export interface NewCategory {
  readonly name: string;
  readonly color: string;
  /** The colour was proposed to the person, who need not find a better one. */
  readonly proposed?: boolean;
}

/** How a foreign amount becomes one in the wallet's currency, and where the rate comes from. */
export interface RateFields {
  /** Which of the two is typed; the other one follows from it. */
  readonly conversionInput: 'amount' | 'rate';
  readonly walletAmountText: string;
  readonly rateText: string;
  /** A rate taken over whole. While it is held, it cannot be typed over. */
  readonly heldRateUse: RateUse | undefined;
  /** The rate that may be used again. */
  readonly candidateOrigin: RateOrigin | undefined;
  /** How the offered or applied rate was obtained. */
  readonly quoteRetrieval: RateRetrieval;
  readonly rateQuote: ReferenceQuote | undefined;
  readonly exchangeRateSource: ExchangeRateSource;
  readonly ratePolicyReview: RatePolicyReview | undefined;
}

export interface EntryDraft extends RateFields {
  readonly action: EntryAction;
  /** As typed. For a balance correction it is the actual balance. */
  readonly amountText: string;
  /** On an edit, the balance while the amount is shown, and the other way round. */
  readonly otherAmountText: string;
  /** As chosen. A balance correction is in the wallet's currency whatever stands here. */
  readonly currency: string;
  readonly destinationWalletId: string;
  readonly destinationAmountText: string;
  /** What arrives is what leaves: nobody typed the amount received. */
  readonly arrivesWhole: boolean;
  readonly transferFeeText: string;
  readonly name: string;
  /** Empty until one is chosen. */
  readonly category: string | typeof NEW_CATEGORY;
  readonly newCategory: NewCategory | undefined;
  readonly memo: string;
  /** What the person said about "Already paid", if anything. */
  readonly postedChoice: boolean | undefined;
  readonly date: DateKey;
  /** Absent while the entry does not repeat. */
  readonly recurringFrequency: RecurringFrequency | undefined;
  readonly recurringInterval: RecurringInterval | undefined;
  readonly recurringMode: RecurringMode;
  /** What the repeat starts with when it is switched on again. */
  readonly lastFrequency: RecurringFrequency;
  /** The person picked another date, and the rate has not followed yet. */
  readonly dateMoved: boolean;
  /** English source text, empty when there is nothing to say. */
  readonly feedback: string;
  /** What the rate and the amount received last followed. */
  readonly followed: {
    readonly rate?: readonly unknown[];
    readonly savedRates?: readonly RatePolicy[];
    readonly transfer?: readonly unknown[];
  };
}

/** What a draft rests on: the wallets as they are now, and what was captured when the editor opened. */
export interface DraftContext {
  readonly wallet: Wallet;
  /** Every wallet of the vault, for transfers. */
  readonly wallets: readonly Wallet[];
  readonly today: DateKey;
  readonly edited: Transaction | undefined;
  /** Whether the edit goes on to the later entries of the schedule. */
  readonly includeFollowing: boolean;
  /** Whose digits and decimal mark the person types. */
  readonly locale: string;
  readonly walletContext: WalletContext;
  readonly destinationContexts: ReadonlyMap<string, WalletContext>;
}
