import type { AutoLockSeconds } from '../../../ledger/types';
import { text } from '../../../localization/translate';

/** After which time without a touch the vault locks, as English source texts. */
export const autoLockChoices: Readonly<Record<AutoLockSeconds, string>> = {
  0: text('When leaving the app'),
  60: text('1 minute'),
  300: text('5 minutes'),
  900: text('15 minutes'),
};
