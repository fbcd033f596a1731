import type { HostInstance } from 'react-native';

/** On phones no field is marked as wrong. */
export function focusFlawedField(_message: HostInstance | null): void {}
