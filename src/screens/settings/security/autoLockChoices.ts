import type { AutoLockSeconds } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';

/** After which time without a touch the vault locks, as English source texts. */
export const AUTO_LOCK_CHOICES: readonly { readonly seconds: AutoLockSeconds; readonly label: string }[] = [
  { seconds: 0, label: text('When leaving the app') },
  { seconds: 60, label: text('1 minute') },
  { seconds: 300, label: text('5 minutes') },
  { seconds: 900, label: text('15 minutes') },
];

/** What the choice in force is called, in the current language. */
export function autoLockLabel(seconds: AutoLockSeconds): string {
  const choice = AUTO_LOCK_CHOICES.find((other) => other.seconds === seconds);
  return choice ? tr(choice.label) : '';
}
