import { tr } from '../../localization/translate';

/** One of a few values to choose from. */
export interface Option<Value extends string = string> {
  readonly value: Value;
  /** Shown unchanged. */
  readonly label: string;
  /** Draws a dot before the label. */
  readonly color?: string | undefined;
}

/** A choice whose options are named by English source texts, in their order. */
export function translatedOptions<Value extends string | number>(
  labels: Readonly<Record<Value, string>>,
): readonly Option<`${Value}`>[] {
  return Object.entries<string>(labels).map(([value, label]) => ({ value: value as `${Value}`, label: tr(label) }));
}
