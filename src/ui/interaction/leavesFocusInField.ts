import { Platform, type ViewProps } from 'react-native';

/** For choices beside a field: a press on them leaves the focus in the field that somebody types in. */
export const leavesFocusInField = (Platform.OS === 'web' ? { onMouseDown: keepFieldFocused } : {}) as ViewProps;

function keepFieldFocused(event: { preventDefault(): void }): void {
  if (document.activeElement?.matches('input, textarea')) event.preventDefault();
}
