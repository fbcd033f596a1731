/** What screens ask of the ledger, and what a change gives back to the commit pipeline. */
import type {
  DateKey,
  EntryAction,
  EntryType,
  ExchangeRateSource,
  RateOrigin,
  RatePeriod,
  RateUse,
  RecurringFrequency,
  RecurringInterval,
  RecurringMode,
  ReferenceQuote,
  Wallet,
} from './types';

/** What a form saw when it opened; the change it asks for is refused when the wallet no longer matches. */
export interface WalletContext {
  readonly walletId: string;
  readonly baseCurrency: string;
  readonly financialRevision: number;
  readonly precisionKey?: string;
}

/** A reviewed change to the saved rate of a currency pair. */
export interface RatePolicyReview {
  readonly confirmed: boolean;
  readonly from: string;
  readonly to: string;
  readonly origin: RateOrigin;
  readonly scope: RatePeriod | 'transaction';
  readonly startsOn: DateKey;
  readonly reviewEveryDays: number;
  readonly expectedId?: string;
  readonly expectedRevision?: number;
}

interface ReviewedRate {
  readonly id: string;
  readonly revision: number;
  readonly confirmed: boolean;
}

/** What the page of the saved rates asks for: a rate to use again, one that still holds, or one to use no more. */
export type RateSettingsAction =
  | { readonly kind: 'save'; readonly review: RatePolicyReview }
  | ({ readonly kind: 'reviewed' } & ReviewedRate)
  | ({ readonly kind: 'remove' } & ReviewedRate);

/** The editor's save request. Texts are preferred over their numbers. */
export interface TransactionInput {
  readonly walletContext: WalletContext;
  readonly destinationContext?: WalletContext;
  /** Of the edited entry, as the form shows it. */
  readonly expectedRevision?: number;
  readonly status: 'posted' | 'pending_confirmation';
  readonly name: string;
  readonly transferFeeTitle?: string;
  readonly amount: number;
  readonly amountText?: string;
  readonly currency: string;
  readonly exchangeRate: number;
  readonly rateText?: string;
  readonly rateUse?: RateUse;
  readonly ratePolicyReview?: RatePolicyReview;
  readonly rateQuote?: ReferenceQuote;
  /** Typed when the person entered both amounts instead of a rate. */
  readonly walletAmountText?: string;
  readonly exchangeRateSource: ExchangeRateSource;
  readonly type: EntryType;
  readonly action?: EntryAction;
  readonly destinationWalletId?: string;
  readonly destinationAmount?: number;
  readonly destinationAmountText?: string;
  readonly transferFee?: number;
  readonly transferFeeText?: string;
  readonly category: string;
  readonly categoryColor?: string;
  readonly memo?: string;
  readonly date: DateKey;
  readonly recurringFrequency?: RecurringFrequency;
  readonly recurringInterval?: RecurringInterval;
  readonly recurringMode?: RecurringMode;
  readonly rateConfirmed?: boolean;
  readonly splits?: readonly { readonly category: string; readonly amountText: string }[];
}

/** What an updater returns to the commit pipeline. */
export interface WalletChange {
  /** The target wallet; the very same record when nothing changed. */
  readonly wallet: Wallet;
  /** The complete new list, when more than the target changed. */
  readonly wallets?: readonly Wallet[];
  readonly activeWalletId?: string;
  readonly restoredWalletId?: string;
}

/** Gets the wallet that the person acted on and every wallet of the vault, as they are when its turn comes. */
export type WalletUpdater<Change extends WalletChange = WalletChange> = (
  target: Wallet,
  wallets: readonly Wallet[],
) => Change;
