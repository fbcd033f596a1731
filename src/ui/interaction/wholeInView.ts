import { Platform, type TextInputProps } from 'react-native';

/** For a field of several lines: a browser scrolls only the first one into view when the field takes the focus. */
export const wholeInView: TextInputProps =
  Platform.OS === 'web'
    ? { onFocus: ({ target }) => (target as unknown as HTMLElement).scrollIntoView({ block: 'nearest' }) }
    : {};
