import { useEffect } from 'react';
import type { ModalProps } from 'react-native';
import { useLatest } from '../../layout/useLatest';
import { BrowserDialog } from './BrowserDialog';
import type { PanelSize } from './DialogPanel';

/** The platform's own window for a modal. */
export function ModalWindow({ visible = true, transparent = false, children, ...modal }: ModalProps) {
  const latest = useLatest(modal);
  useEffect(() => {
    if (!visible) return;
    latest.current.onShow?.({} as never);
    return () => latest.current.onDismiss?.();
  }, [visible, latest]);
  if (!visible) return null;
  return (
    <BrowserDialog
      size={panelSize(transparent, modal.presentationStyle)}
      clear={transparent}
      onRequestClose={() => modal.onRequestClose?.({} as never)}
    >
      {children}
    </BrowserDialog>
  );
}

function panelSize(transparent: boolean, presentation: ModalProps['presentationStyle']): PanelSize {
  if (transparent || presentation === 'overFullScreen') return 'window';
  return presentation === 'fullScreen' ? 'page' : 'sheet';
}
