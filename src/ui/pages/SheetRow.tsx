import { type ReactNode, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { SettingsRow, type SettingsRowProps } from '../controls/SettingsRow';
import { moveAccessibilityFocus } from '../interaction/moveAccessibilityFocus';
import { AccessibleModal } from './AccessibleModal';

interface SheetRowProps extends Omit<SettingsRowProps, 'onPress' | 'focusRef'> {
  /** Draws what the row opens. */
  readonly children: (close: () => void) => ReactNode;
}

/** A row with the sheet that it opens. Whoever closes the sheet stands at the row again. */
export function SheetRow({ children, ...row }: SheetRowProps) {
  const [open, setOpen] = useState(false);
  const own = useRef<HostInstance>(null);
  const close = () => {
    setOpen(false);
    requestAnimationFrame(() => moveAccessibilityFocus(own.current));
  };
  return (
    <>
      <SettingsRow {...row} focusRef={own} onPress={() => setOpen(true)} />
      <AccessibleModal visible={open} presentationStyle="pageSheet" onRequestClose={close}>
        {open ? children(close) : null}
      </AccessibleModal>
    </>
  );
}
