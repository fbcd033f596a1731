import { useState } from 'react';
import { useStore } from '../../../ui/display/useStore';
import { useShell } from '../useShell';

/** What asks for a page. Nothing new is heard while somebody writes an entry, which the way there would drop. */
export function useAfterWriting<Request>(requested: Request): Request {
  const writing = useStore(useShell().editor, ({ open }) => open);
  const [followed, follow] = useState(requested);
  if (!writing && followed !== requested) follow(requested);
  return followed;
}
