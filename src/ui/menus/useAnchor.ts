import { type ComponentRef, type RefObject, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { Box } from './menuPlacement';

interface Anchor {
  readonly ref: RefObject<ComponentRef<typeof View> | null>;
  /** Where the anchor stands, while its menu is open. */
  readonly box: Box | undefined;
  readonly open: () => void;
  readonly close: () => void;
}

/** The place that a menu hangs on. Opening an open menu and closing a closed one do nothing. */
export function useAnchor(onClose?: () => void): Anchor {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const asked = useRef(false);
  const [box, setBox] = useState<Box>();
  const open = () => {
    if (asked.current) return;
    asked.current = true;
    ref.current?.measureInWindow((x, y, width, height) => setBox({ x, y, width, height }));
  };
  const close = () => {
    if (!asked.current) return;
    asked.current = false;
    setBox(undefined);
    onClose?.();
  };
  return { ref, box, open, close };
}
