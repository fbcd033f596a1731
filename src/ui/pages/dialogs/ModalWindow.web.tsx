import { useEffect } from 'react';
import { useLatest } from '../../layout/useLatest';
import { BrowserDialog } from './BrowserDialog';
import type { PanelSize } from './DialogPanel';
import type { ModalWindowProps } from './modalWindowProps';

/** The platform's own window for a modal. */
export function ModalWindow({
  visible = true,
  transparent = false,
  short = false,
  children,
  ...modal
}: ModalWindowProps) {
  const latest = useLatest(modal);
  useEffect(() => {
    if (!visible) return;
    latest.current.onShow?.({} as never);
    return () => latest.current.onDismiss?.();
  }, [visible, latest]);
  if (!visible) return null;
  return (
    <BrowserDialog
      size={short ? 'short' : panelSize(transparent, modal.presentationStyle)}
      clear={transparent}
      onRequestClose={() => modal.onRequestClose?.({} as never)}
    >
      {children}
    </BrowserDialog>
  );
}

function panelSize(transparent: boolean, presentation: ModalWindowProps['presentationStyle']): PanelSize {
  if (transparent || presentation === 'overFullScreen') return 'window';
  return presentation === 'fullScreen' ? 'page' : 'sheet';
}
