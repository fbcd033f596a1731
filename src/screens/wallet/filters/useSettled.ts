import { useEffect, useState } from 'react';

const PAUSE_MS = 150;

/** What is typed, as soon as the typing pauses. An emptied field counts at once. */
export function useSettled(typed: string): string {
  const [settled, setSettled] = useState(typed);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(typed), typed.trim() ? PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [typed]);
  return settled;
}
