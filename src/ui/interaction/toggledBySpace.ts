import type { ViewProps } from 'react-native';
import { webKeyDown } from './webKeyDown';

/** The key that people know from checkboxes and switches. By itself it presses buttons only. */
export function toggledBySpace(toggle: () => void): ViewProps {
  return webKeyDown({
    onKeyDownCapture: (event: KeyboardEvent) => {
      if (event.key !== ' ') return;
      event.preventDefault();
      if (!event.repeat) toggle();
    },
  });
}
