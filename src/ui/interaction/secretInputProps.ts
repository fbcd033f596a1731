import type { TextInputProps } from 'react-native';

/** For a recovery phrase: no keyboard learns it and no password manager offers to keep it. */
export const secretInputProps = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: 'off',
  textContentType: 'none',
  importantForAutofill: 'noExcludeDescendants',
  smartInsertDelete: false,
} as const satisfies TextInputProps;

/** For a passphrase, which a password manager may fill in. */
export const passphraseInputProps = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: 'current-password',
  textContentType: 'password',
  importantForAutofill: 'yes',
  smartInsertDelete: false,
} as const satisfies TextInputProps;
