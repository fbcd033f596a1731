import { text, tr } from '../../../localization/translate';
import { translatedOptions } from '../../../ui/controls/options';
import { Segmented } from '../../../ui/menus/Segmented';
import type { ActivityQuery } from '../activity/activityTypes';

type ActivityType = ActivityQuery['type'];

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
