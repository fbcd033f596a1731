import type { SetupFields } from './setupFields';

/** What every step gets. */
export interface StepProps {
  readonly fields: SetupFields;
  readonly onChange: (change: Partial<SetupFields>) => void;
  readonly busy: boolean;
  /** The failure of the last attempt, as English source text. */
  readonly error: string;
  readonly onBack: () => void;
}
