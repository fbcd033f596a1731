import { useState } from 'react';

/**
 * For forms whose button rests until all is right. Enter asks there why nothing happens, and is told until something else
 * is typed. Asked again, it is told again: a screen reader reads a message that has just come.
 */
export function useRefusal(typed: unknown): readonly [refused: boolean, refuse: () => void] {
  const [refusal, setRefusal] = useState({ typed, told: false });
  if (refusal.typed !== typed) setRefusal({ typed, told: false });
  const refuse = () => {
    setRefusal({ typed, told: false });
    requestAnimationFrame(() => setRefusal({ typed, told: true }));
  };
  return [refusal.told, refuse];
}
