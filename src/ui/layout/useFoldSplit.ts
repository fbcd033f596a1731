import { useContext, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { type FoldSplit, foldSplit } from './foldSplit';
import { FoldContext } from './screenArea';

interface Frame {
  readonly x: number;
  readonly width: number;
}

/**
 * Lets two columns part at the device's fold: give `ref` and `onLayout` to the view that holds them.
 * `mirrored` says that the first column stands at the right.
 */
export function useFoldSplit(mirrored: boolean): {
  readonly ref: React.RefObject<HostInstance | null>;
  readonly onLayout: () => void;
  readonly split: FoldSplit | undefined;
} {
  const fold = useContext(FoldContext);
  const ref = useRef<HostInstance>(null);
  const [frame, setFrame] = useState<Frame>();
  const onLayout = () =>
    ref.current?.measureInWindow((x, _y, width) => {
      if (width > 0) setFrame((held) => (held?.x === x && held.width === width ? held : { x, width }));
    });
  const container = frame && { ...frame, y: 0, height: 0 };
  return { ref, onLayout, split: foldSplit(fold, container, mirrored) };
}
