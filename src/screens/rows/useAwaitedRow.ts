import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { moveAccessibilityFocus } from '../../ui/interaction/moveAccessibilityFocus';
import { focusStays } from '../../ui/interaction/useFocusedHeading';
import { rowHasCome } from '../../ui/lists/awaitedRow';

/** For the part of a row that opens the entry: it gets the focus when the entry has come back. */
export function useAwaitedRow(id: string): RefObject<HostInstance | null> {
  const row = useRef<HostInstance>(null);
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (navigation?.isFocused() === false) return; // a tab that is not shown has the entry in its list, too
    if (!rowHasCome(id)) return;
    requestAnimationFrame(() => {
      if (!focusStays()) moveAccessibilityFocus(row.current, { preventScroll: true });
    });
  }, [id, navigation]);
  return row;
}
