import { useContext } from 'react';
import { tr } from '../../../localization/translate';
import { UnseenNews } from '../../../ui/interaction/UnseenNews';
import { TabShownContext } from '../../../ui/layout/screenArea';
import { useSettled } from '../filters/useSettled';
import type { Activity } from './useActivity';

interface FoundEntriesProps {
  readonly activity: Activity;
  /** A search or filter is on, and nothing stands before the list. */
  readonly narrowed: boolean;
}

/** Longer than between two letters, or a screen reader would speak while somebody types. */
const PAUSE_MS = 1000;

/** Tells a screen reader how many entries a search or filter has left. */
export function FoundEntries({ activity: { key, result, searched }, narrowed }: FoundEntriesProps) {
  const told = useContext(TabShownContext) && narrowed ? key : '';
  const settled = useSettled(told, PAUSE_MS) === told;
  return <UnseenNews text={told && settled && result && searched ? foundText(result.count) : ''} />;
}

function foundText(count: number): string {
  return count === 0 ? tr('No matching entries') : tr('{count} entries', undefined, { count });
}
