import { text } from '../../localization/translate';

/** After how many seconds an untouched vault locks, with the name of each choice. */
export const autoLockChoices = [
  { value: 0, label: text('When leaving the app') },
  { value: 60, label: text('1 minute') },
  { value: 300, label: text('5 minutes') },
  { value: 900, label: text('15 minutes') },
] as const;

export function autoLockLabel(seconds: number): string {
  const choice = autoLockChoices.find(({ value }) => value === seconds) ?? autoLockChoices[3];
  return choice.label;
}
