import { useState } from 'react';
import { useStore } from '../../../ui/display/useStore';
import { useShell } from '../useShell';

/** Whether a page is asked for. Nothing new is heard while somebody writes an entry, which the way there would drop. */
export function useAfterWriting(requested: boolean): boolean {
  const writing = useStore(useShell().editor, ({ open }) => open);
  const [followed, follow] = useState(requested);
  if (!writing && followed !== requested) follow(requested);
  return followed;
}
