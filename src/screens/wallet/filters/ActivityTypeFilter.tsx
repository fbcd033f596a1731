/*
 * Offers all, income or expenses as a segmented control, whose value and change handler come from
 * the parent.
 */
import type { ActivityQuery } from '../../../ledger/activity/activityTypes';
import { text, tr } from '../../../localization/translate';
import { translatedOptions } from '../../../ui/interaction/options';
import { Segmented } from '../../../ui/menus/Segmented';

type ActivityType = ActivityQuery['type'];

/**
 * Typed as a full Record, so a type added to ActivityQuery won't compile until it has a label
 * here.
 */
const typeLabels: Readonly<Record<ActivityType, string>> = {
  all: text('All'),
  income: text('Income'),
  expense: text('Expenses'),
};

interface ActivityTypeFilterProps {
  readonly value: ActivityType;
  readonly onChange: (type: ActivityType) => void;
}

export function ActivityTypeFilter(props: ActivityTypeFilterProps) {
  return <Segmented {...props} label={tr('Type')} options={translatedOptions(typeLabels)} />;
}
