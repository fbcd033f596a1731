import { useEffect } from 'react';
import { closeOnBack } from '../../../platform/backButton';
import { useLatest } from '../../layout/useLatest';

/** Lets the browser's back button close a page or dialog, as long as there is a way to close it. */
export function useBackButton(close: (() => void) | undefined): void {
  const latest = useLatest(close);
  const closes = close !== undefined;
  useEffect(() => (closes ? closeOnBack(() => latest.current?.()) : undefined), [closes, latest]);
}
