import type { TextInputProps } from 'react-native';
import { hasKeypad } from '../../platform/input';

/** For the only field of a page: it has the focus at once, unless that brought up a keyboard over half of the page. */
export function onlyField(): TextInputProps {
  return { autoFocus: !hasKeypad() };
}
