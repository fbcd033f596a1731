import { useState } from 'react';

type Refusal = readonly [refused: boolean, refuse: () => void, retelling: boolean];

/**
 * For forms whose button rests until all is right. Enter asks there why nothing happens, and is told until something else
 * is typed. Asked again, it is told again: a screen reader reads a message that has just come. So one that stands there
 * anyway is left out while `retelling`, for a moment that nobody sees.
 */
export function useRefusal(typed: unknown): Refusal {
  const [refusal, setRefusal] = useState({ typed, told: false, retelling: false });
  if (refusal.typed !== typed) setRefusal({ typed, told: false, retelling: false });
  const refuse = () => {
    setRefusal({ typed, told: false, retelling: true });
    requestAnimationFrame(() => setRefusal({ typed, told: true, retelling: false }));
  };
  return [refusal.told, refuse, refusal.retelling];
}
