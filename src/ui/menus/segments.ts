import type { Option } from '../interaction/options';

export interface SegmentedProps<Value extends string> {
  /** Accessible name of the whole control. */
  readonly label: string;
  readonly options: readonly Option<Value>[];
  /** A value that no option has selects none. */
  readonly value: Value | undefined;
  readonly onChange: (value: Value) => void;
  readonly disabled?: boolean | undefined;
}
