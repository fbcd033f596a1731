import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the software keyboard takes room. A hardware keyboard can report one of height 0. */
export function useKeyboardVisible(): boolean {
  const [visible, setVisible] = useState(() => Keyboard.isVisible() && (Keyboard.metrics()?.height ?? 0) > 0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) => setVisible(event.endCoordinates.height > 0));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setVisible(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return visible;
}
