import type { RecurringRule } from '../../../ledger/types';
import type { ScheduleDraft } from './scheduleDraft';
import type { ScheduleChanges } from './useSchedules';

export interface ScheduleProps {
  readonly rule: RecurringRule;
  readonly schedules: ScheduleChanges;
}

export interface ScheduleEditProps extends ScheduleProps {
  readonly draft: ScheduleDraft;
}
