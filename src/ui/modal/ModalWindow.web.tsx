/*
 * Shows a modal's content in a native dialog element that is mounted only while visible. Opening,
 * naming and closing follow that mount and unmount. Escape, a cancel event and a press outside
 * merely ask the owner through onRequestClose, and the dialog goes when the owner clears visible.
 */
import { type CSSProperties, useEffect, useId, useLayoutEffect, useRef } from 'react';
import type { ModalProps } from 'react-native';
import { useLatest } from '../layout/useLatest';
import { DialogPanel, type PanelSize } from './DialogPanel';
import { closeOnEscape } from './dialogKeys';
import { nameAfterHeading } from './dialogName';

/** The browser's own modal dialog: it keeps the focus inside and gives it back in the end. */
export function ModalWindow({ visible = true, onDismiss, ...dialog }: ModalProps) {
  const latest = useLatest(onDismiss);
  // The cleanup exists only for a visible modal, so onDismiss runs when it is hidden or unmounted
  // while showing, and not for one that was never shown.
  useEffect(() => {
    if (visible) return () => latest.current?.();
  }, [visible, latest]);
  return visible ? <Dialog {...dialog} /> : null;
}

function Dialog({ children, transparent = false, presentationStyle, onRequestClose, onShow }: ModalProps) {
  const dialog = useOpenDialog(onShow);
  const close = () => onRequestClose?.({} as never);
  return (
    <dialog
      ref={dialog}
      style={fullWindow}
      {...closeOnEscape(close)}
      // A phone's back gesture. The owner decides whether the dialog closes, so it stays open until then.
      onCancel={(event) => {
        event.preventDefault();
        // A file input inside the dialog sends a cancel event that bubbles up to here, and it must
        // not close the dialog.
        if (event.target === event.currentTarget) close();
      }}
    >
      <DialogPanel size={panelSize(transparent, presentationStyle)} clear={transparent} onPressOutside={close}>
        {children}
      </DialogPanel>
    </dialog>
  );
}

function useOpenDialog(onShow: ModalProps['onShow']) {
  const node = useRef<HTMLDialogElement>(null);
  const latest = useLatest(onShow);
  const headingId = useId();
  // The children are in the page by now, so the heading can be found, and the dialog opens before
  // the browser paints.
  useLayoutEffect(() => {
    const dialog = node.current;
    if (!dialog) return;
    dialog.showModal();
    nameAfterHeading(dialog, headingId);
    latest.current?.({} as never);
    return () => dialog.close();
  }, [headingId, latest]);
  return node;
}

function panelSize(transparent: boolean, presentation: ModalProps['presentationStyle']): PanelSize {
  if (transparent || presentation === 'overFullScreen') return 'window';
  return presentation === 'fullScreen' ? 'page' : 'sheet';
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
};
