import type { RecurringRule } from '../../../ledger/types';
import type { ScheduleDraft } from './scheduleDraft';
import type { Schedules } from './useSchedules';

export interface ScheduleProps {
  readonly rule: RecurringRule;
  readonly schedules: Schedules;
}

export interface ScheduleEditProps extends ScheduleProps {
  readonly draft: ScheduleDraft;
}
