import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useBrowserFocus, useKeptFocus } from './browserFocus';
import { DialogPanel, type PanelSize } from './DialogPanel';
import { closeOnEscape } from './dialogKeys';
import { leaveDialog } from './leaveDialog';
import { useBackButton } from './useBackButton';

interface BrowserDialogProps {
  readonly size: PanelSize;
  /** Draws no background. */
  readonly clear?: boolean;
  /** Escape, the back button or a press outside. The dialog stays until its owner takes it away. */
  readonly onRequestClose: () => void;
  readonly children: ReactNode;
}

/** The browser's own modal dialog: it lies above everything, and nothing below can be reached. */
export function BrowserDialog({ size, clear = false, onRequestClose, children }: BrowserDialogProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const node = dialog.current;
    if (!node) return;
    // Its removal closes it. `close` would lay the whole page out first, to give back the focus.
    return () => leaveDialog(node);
  }, []);
  useLayoutEffect(ignoreHeldPress, []); // at once, or it could miss the beginning of a press in here
  useBrowserFocus(dialog, true);
  useKeptFocus(dialog);
  useBackButton(onRequestClose);

  return (
    <dialog
      ref={dialog}
      tabIndex={-1}
      style={fullWindow}
      {...closeOnEscape(onRequestClose)}
      onCancel={(event) => {
        event.preventDefault();
        if (event.target === event.currentTarget) onRequestClose();
      }}
      // A browser closes a dialog by itself when it is asked twice.
      onClose={(event) => {
        if (event.target !== dialog.current) return;
        dialog.current.showModal();
        onRequestClose();
      }}
    >
      <Opening />
      <DialogPanel size={size} clear={clear} onPressOutside={onRequestClose}>
        {children}
      </DialogPanel>
    </dialog>
  );
}

/**
 * Stands first in its dialog and opens it before a field in there asks for the focus. The other way round the browser
 * would work out the styles of the whole page twice.
 */
function Opening() {
  const place = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const dialog = place.current?.closest('dialog');
    dialog?.showModal();
    dialog?.focus(); // where no field takes the focus, a screen reader begins with the dialog's name
  }, []);
  return <span ref={place} hidden />;
}

/** A long press opens a menu while the finger is down. Lifting it presses nothing of what lies there now. */
function ignoreHeldPress(): () => void {
  const over = new AbortController();
  const options = { capture: true, signal: over.signal };
  let lifted = false;
  const lift = () => {
    lifted = true;
  };
  const press = (event: Event) => {
    if (lifted) event.stopPropagation();
    over.abort();
  };
  window.addEventListener('pointerdown', () => over.abort(), options);
  window.addEventListener('pointerup', lift, options);
  window.addEventListener('click', press, options);
  return () => over.abort();
}

const fullWindow: CSSProperties = {
  display: 'flex',
  position: 'fixed',
  inset: 0,
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  background: 'transparent',
  outline: 'none',
  overflow: 'clip',
};
