import { Platform, type TextInputProps } from 'react-native';
import { hasKeypad } from '../../platform/input';

/** In a browser the focus stays in a field on Enter: there the next letters and Escape are heard. */
export const keepsFocus: TextInputProps = Platform.OS === 'web' ? { blurOnSubmit: false } : {};

/**
 * In a browser Enter goes on to the next step or saves, as people know it from forms. The return key of a phone only
 * puts its keyboard away, in its browser, too: there the keyboard hides what the next step would say.
 */
export function browserEnter(goOn: () => void): TextInputProps {
  const isDesk = Platform.OS === 'web' && !hasKeypad();
  return isDesk ? { ...keepsFocus, onSubmitEditing: goOn } : { returnKeyType: 'done', blurOnSubmit: true };
}
