/** Money moved between two wallets of the vault: a sending and a receiving entry, kept in step, and perhaps a fee. */
import { normalizeDecimalInput } from '../../localization/money';
import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { currentCategoryName } from '../categories/identities';
import { mapRecords } from '../mapRecords';
import { requiredName } from '../names';
import { departingRateUse } from '../rates/savedRates';
import type { TransactionInput, WalletChange } from '../requests';
import type { DateKey, RateUse, Transaction, Wallet } from '../types';
import { assertWalletContext } from '../walletContext';
import { changeOfWallets, findWallet, replaceWallets } from '../wallets';
import { applyTransactionInput } from './applyTransactionInput';
import { alignTransferFees } from './deletion';
import { TRANSFER_CATEGORY } from './prepare';

const FEE_CATEGORY = text('Fees');

export function saveTransfer(target: Wallet, wallets: readonly Wallet[], input: TransactionInput): WalletChange {
  const receiver = findWallet(wallets, input.destinationWalletId);
  if (!receiver || receiver.settings.walletId === target.settings.walletId || !input.destinationAmount) {
    throw new Error('Choose a different wallet and enter the amount received.');
  }
  assertWalletContext(receiver, input.destinationContext);
  const transferGroupId = secureRandomUUID();
  const sent = savedLeg(
    target,
    { ...input, type: 'expense', category: TRANSFER_CATEGORY },
    { transferGroupId, linkedWalletId: receiver.settings.walletId },
  );
  const received = savedLeg(receiver, receivedInput(receiver, input), {
    transferGroupId,
    linkedWalletId: target.settings.walletId,
  });
  const fee = feeInput(sent.wallet, sent.entry, input);
  const { wallet } = fee ? savedLeg(sent.wallet, fee, { transferGroupId }) : sent;
  return { wallet, wallets: replaceWallets(wallets, wallet, received.wallet) };
}

/** Both sides take the new title, note, date and status; each keeps its direction, its currency and its rate. */
export function updateTransfer(
  target: Wallet,
  wallets: readonly Wallet[],
  leg: Transaction,
  input: TransactionInput,
): WalletChange {
  if (input.action !== 'moved') {
    throw new Error(
      'Keep this as a transfer. Delete both sides before replacing it with a different kind of transaction.',
    );
  }
  const other = findWallet(wallets, leg.linkedWalletId);
  const otherLeg = other?.transactions.find(
    (entry) => entry.transferGroupId === leg.transferGroupId && entry.action === 'moved',
  );
  if (!other || !otherLeg) {
    throw new Error('The other side of this transfer is missing. Restore its wallet before editing the transfer.');
  }
  assertWalletContext(other, input.destinationContext);
  if (input.destinationWalletId !== other.settings.walletId) {
    throw new Error('To move this transfer to another wallet, delete it and create a new transfer.');
  }
  if (!input.destinationAmount || !Number.isFinite(input.destinationAmount)) {
    throw new Error('Enter the amount in the other wallet.');
  }
  const ownInput = { ...input, type: leg.type, recurringFrequency: undefined };
  const edited = applyTransactionInput(target, ownInput, leg.id);
  const followed = applyTransactionInput(other, otherLegInput(other, otherLeg, input), otherLeg.id);
  const changed = replaceWallets(wallets, edited.wallet, followed.wallet);
  const aligned = alignTransferFees(changed, edited.entry ?? leg);
  return changeOfWallets(edited.wallet, aligned);
}

/** The amount received or the fee, as the request has it. The text is preferred. */
export function transferQuantity(
  input: TransactionInput,
  key: 'destinationAmount' | 'transferFee',
): { amount: number; amountText: string | undefined } {
  const amountText = key === 'destinationAmount' ? input.destinationAmountText : input.transferFeeText;
  const amount = amountText === undefined ? input[key] : Number(normalizeDecimalInput(amountText));
  if (amount === undefined || !Number.isFinite(amount) || amount < 0) {
    throw new Error('Enter a valid transfer amount.');
  }
  return { amount, amountText };
}

function receivedInput(receiver: Wallet, input: TransactionInput): TransactionInput {
  return {
    ...input,
    ...transferQuantity(input, 'destinationAmount'),
    walletAmountText: undefined,
    currency: receiver.settings.baseCurrency,
    exchangeRate: 1,
    exchangeRateSource: 'base',
    rateQuote: undefined,
    rateText: '1',
    rateUse: undefined,
    ratePolicyReview: undefined,
    type: 'income',
    category: TRANSFER_CATEGORY,
    action: 'moved',
  };
}

/** The fee is an expense of the sender, at the rate of the money sent. */
function feeInput(sender: Wallet, sent: Transaction, input: TransactionInput): TransactionInput | undefined {
  if (input.transferFee === undefined && input.transferFeeText === undefined) return undefined;
  const fee = transferQuantity(input, 'transferFee');
  if (fee.amount === 0) return undefined;
  const { exchangeRate, exchangeRateSource, rateText, rateUse } = sent;
  return {
    ...input,
    ...fee,
    name: requiredName(input.transferFeeTitle ?? 'Transfer fee', 'entry'),
    walletAmountText: undefined,
    type: 'expense',
    action: 'spent',
    category: currentCategoryName(sender, 'expense', FEE_CATEGORY),
    exchangeRate,
    exchangeRateSource,
    rateText,
    rateUse,
    ratePolicyReview: undefined,
    recurringFrequency: undefined,
  };
}

function otherLegInput(wallet: Wallet, leg: Transaction, input: TransactionInput): TransactionInput {
  return {
    ...input,
    ...transferQuantity(input, 'destinationAmount'),
    walletAmountText: undefined,
    type: leg.type,
    currency: leg.originalCurrency,
    exchangeRate: leg.exchangeRate,
    exchangeRateSource: leg.exchangeRateSource,
    rateQuote: leg.rateQuote,
    rateText: leg.rateText,
    rateUse: leg.rateUse && keptRateUse(wallet, leg, leg.rateUse, input.date),
    ratePolicyReview: undefined,
    recurringFrequency: undefined,
  };
}

/** On another day another saved rate may hold. The money has moved at this one all the same. */
function keptRateUse(wallet: Wallet, leg: Transaction, rateUse: RateUse, date: DateKey): RateUse {
  const kept: RateUse = { ...rateUse, retrieval: 'saved-entry' };
  return date === leg.date ? kept : departingRateUse(wallet, date, kept);
}

/** A new entry that knows the transfer it belongs to. */
function savedLeg(
  wallet: Wallet,
  input: TransactionInput,
  links: Pick<Transaction, 'transferGroupId' | 'linkedWalletId'>,
): { readonly wallet: Wallet; readonly entry: Transaction } {
  const saved = applyTransactionInput(wallet, input);
  if (!saved.entry) throw new Error('Enter a valid transfer amount.');
  const entry = { ...saved.entry, ...links };
  const transactions = mapRecords(saved.wallet.transactions, (other) => (other === saved.entry ? entry : other));
  return { wallet: { ...saved.wallet, transactions }, entry };
}
