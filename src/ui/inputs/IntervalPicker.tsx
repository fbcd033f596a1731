import type { Option } from '../interaction/options';
import { SelectField } from '../menus/SelectField';

interface IntervalPickerProps<Value extends string> {
  readonly label: string;
  readonly value: Value;
  /** Shown in place of the chosen option's label. */
  readonly valueLabel?: string;
  readonly options: readonly Option<Value>[];
  readonly onSelect: (value: Value) => void;
  readonly disabled?: boolean;
}

/** Chooses how often something comes again. */
export function IntervalPicker<Value extends string>(props: IntervalPickerProps<Value>) {
  return <SelectField {...props} />;
}
