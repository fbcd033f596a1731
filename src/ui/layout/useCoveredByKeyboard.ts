import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, type View } from 'react-native';

type ViewRef = RefObject<ComponentRef<typeof View> | null>;

/** How much of a view lies under Android's keyboard. iPhones make room in their scroll views by themselves. */
export function useCoveredByKeyboard() {
  const ref: ViewRef = useRef(null);
  const [covered, setCovered] = useState(0);
  useEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    const shown = Keyboard.addListener('keyboardDidShow', () => measureCovered(ref, setCovered));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setCovered(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  const onLayout = () => measureCovered(ref, setCovered);
  return { covered, measured: Platform.OS === 'android' ? { ref, onLayout } : {} };
}

/** In the window, because the header above a page is no part of the page's own layout. */
function measureCovered({ current }: ViewRef, tell: (points: number) => void): void {
  current?.measureInWindow((_x, top, _width, height) => {
    const keyboard = Keyboard.metrics();
    tell(keyboard ? Math.max(0, top + height - keyboard.screenY) : 0);
  });
}
