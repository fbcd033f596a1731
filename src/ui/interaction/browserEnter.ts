import { Platform, type TextInputProps } from 'react-native';

/** In a browser the focus stays in a field on Enter: there the next letters and Escape are heard. */
export const keepsFocus: TextInputProps = Platform.OS === 'web' ? { blurOnSubmit: false } : {};

/**
 * In a browser Enter goes on to the next step or saves, as people know it from forms. The return key of
 * a phone only puts its keyboard away.
 */
export function browserEnter(goOn: () => void): TextInputProps {
  return Platform.OS === 'web' ? { ...keepsFocus, onSubmitEditing: goOn } : { returnKeyType: 'done' };
}
