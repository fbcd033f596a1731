import { useEffect } from 'react';
import { closeOnBack } from '../../../platform/backButton';
import { useLatest } from '../../layout/useLatest';

/**
 * Lets the browser's back button close a page or dialog, as long as there is a way to close it. Beneath all others
 * stands what is left when they are closed, whenever it came.
 */
export function useBackButton(close: (() => void) | undefined, { beneath = false } = {}): void {
  const latest = useLatest(close);
  const closes = close !== undefined;
  useEffect(() => (closes ? closeOnBack(() => latest.current?.(), { beneath }) : undefined), [closes, beneath, latest]);
}
