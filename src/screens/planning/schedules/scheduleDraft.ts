import { recurringMoneyAtDate } from '../../../ledger/occurrences';
import { recordOriginalDigits } from '../../../ledger/recordDigits';
import type { ScheduleEdit } from '../../../ledger/recurring/scheduleEdits';
import type { RecurringRule, Wallet } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { minorToDecimal } from '../../../localization/money';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';

export interface ScheduleDraft extends Omit<ScheduleEdit, 'amountText'> {
  /** As it is typed. */
  readonly amount: string;
}

/** A schedule as its form begins: with the price of its next date. */
export function scheduleDraft(wallet: Wallet, rule: RecurringRule): ScheduleDraft {
  const { frequency, interval, nextDate, endDate = '', trialEndsOn = '', cancelBy = '' } = rule;
  const money = recurringMoneyAtDate(rule, nextDate);
  const price = minorToDecimal(money.originalAmount, money.originalCurrency, recordOriginalDigits(money, wallet));
  return {
    frequency,
    interval,
    amount: entryNumberText(price, currentFormattingLocale()),
    priceStart: nextDate,
    dates: { endDate, trialEndsOn, cancelBy },
  };
}
