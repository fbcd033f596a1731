import { useImperativeHandle, useState } from 'react';
import type { RatePolicyReview } from '../../ledger/requests';
import type { RateUse } from '../../ledger/types';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { confirmedReuse, type ReusableRate, savedRateOf } from './rateReuse';

export interface RateChoiceProps extends ReusableRate {
  /** What the person has confirmed already. */
  readonly review?: RatePolicyReview | undefined;
  /** Whether the rate can be for one entry alone. The settings have no entry. */
  readonly allowTransaction?: boolean;
  readonly disabled?: boolean;
  /** Something was changed since it was confirmed. */
  readonly onEdit: () => void;
  readonly onConfirm: (use: RateUse, review: RatePolicyReview) => void;
  /** Shows why the rate cannot be used again, in place of a message here. */
  readonly onRefuse?: (reason: unknown) => void;
  /** Whether that message still stands there. */
  readonly refused?: boolean;
  /** Confirms in place of a button here. */
  readonly submitRef?: React.Ref<() => void>;
}

export interface RateReuse {
  readonly period: RatePolicyReview['scope'];
  readonly interval: string;
  readonly message: string;
  readonly choosePeriod: (period: RatePolicyReview['scope']) => void;
  readonly typeInterval: (interval: string) => void;
  /** Leaves the choice as it is, and what was confirmed behind. */
  readonly reopen: () => void;
  readonly submit: () => void;
}

export function useRateReuse(props: RateChoiceProps): RateReuse {
  const { allowTransaction = true, onEdit, onConfirm, submitRef } = props;
  const saved = allowTransaction ? undefined : savedRateOf(props);
  const [period, setPeriod] = useState(props.review?.scope ?? saved?.scope ?? 'day');
  const [interval, setTypedInterval] = useState(String(saved?.reviewEveryDays ?? 0));
  const [message, setMessage] = useState('');
  const reopen = () => {
    onEdit();
    setMessage('');
  };
  const submit = () => {
    try {
      const { use, review } = confirmedReuse(props, { period, interval });
      onConfirm(use, review);
      setMessage('');
    } catch (error) {
      setMessage(errorMessage(error, text('Review the rate again.')));
      props.onRefuse?.(error);
    }
  };
  useImperativeHandle(submitRef, () => submit);
  return {
    period,
    interval,
    message,
    choosePeriod: (next) => {
      setPeriod(next);
      reopen();
    },
    typeInterval: (next) => {
      setTypedInterval(next);
      reopen();
    },
    reopen,
    submit,
  };
}
