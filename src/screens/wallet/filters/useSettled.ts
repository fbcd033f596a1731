import { useEffect, useState } from 'react';

const PAUSE_MS = 150;

/** What is typed, as soon as the typing pauses. An emptied field counts at once. */
export function useSettled(typed: string, pauseMs = PAUSE_MS): string {
  const [settled, setSettled] = useState(typed);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(typed), typed.trim() ? pauseMs : 0);
    return () => clearTimeout(timer);
  }, [typed, pauseMs]);
  return settled;
}
