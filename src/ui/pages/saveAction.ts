/** What the checkmark of an editor's header does. */
export interface SaveAction {
  /** English source text. */
  readonly label: string;
  readonly onPress: () => void;
  readonly disabled?: boolean | undefined;
  readonly testID?: string | undefined;
}
