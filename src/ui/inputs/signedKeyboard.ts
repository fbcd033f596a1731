import { Platform } from 'react-native';

/** For amounts that can be below zero: the keypads for amounts have no minus. */
export const SIGNED_KEYBOARD = Platform.select({
  ios: 'numbers-and-punctuation',
  android: 'numeric',
  default: 'decimal-pad',
} as const);
