import { Platform, type TextInputProps } from 'react-native';

/** Enter saves in a browser. The return key of a phone only puts its keyboard away. */
export function enterSaves(save: () => void): TextInputProps {
  return Platform.OS === 'web' ? { blurOnSubmit: false, onSubmitEditing: save } : { returnKeyType: 'done' };
}
