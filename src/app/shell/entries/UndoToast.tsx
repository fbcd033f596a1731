import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { text, tr } from '../../../localization/translate';
import { recommendedTimeout } from '../../../platform/recommendedTimeout';
import { useStore } from '../../../ui/display/useStore';
import { Toast } from '../../../ui/feedback/Toast';
import { useAccessibilityAnnouncement } from '../../../ui/interaction/useAccessibilityAnnouncement';
import { Leaving } from '../../../ui/motion/Leaving';
import type { Shell } from '../shell';
import { useRootState } from '../useOpenVault';
import { useShell } from '../useShell';
import { undoDeletion } from './deletionUndo';
import type { DeletionUndo } from './entrySurfaces';

const SHOWN_MS = 8000;
const TOAST_INSET = 18;

/** Offers to take the latest deletion back. */
export function UndoToast({ bottom }: { readonly bottom: number }) {
  const shell = useShell();
  const { left, right } = useSafeAreaInsets();
  const undo = useStore(shell.undo);
  const shown = useIsUndoShown();
  useHideAfterAWhile(shell, undo);
  useAccessibilityAnnouncement(shown ? tr(undo.error || text('Transaction deleted')) : undefined);
  return (
    <Leaving>
      {shown ? (
        <Toast
          message={tr('Transaction deleted')}
          detail={undo.error && tr(undo.error)}
          action={undo.restoring ? tr('Restoring…') : tr('Undo')}
          busy={undo.restoring}
          onAction={() => void undoDeletion(shell)}
          onHold={(held) => shell.undo.set({ held })}
          style={{ bottom, left: left + TOAST_INSET, right: right + TOAST_INSET }}
        />
      ) : null}
    </Leaving>
  );
}

export function useIsUndoShown(): boolean {
  const deleted = useStore(useShell().undo, (undo) => undo.deleted !== undefined);
  const undoable = useRootState(({ lastDeletion }) => lastDeletion !== undefined); // not after an import
  const saveError = useRootState((state) => state.saveError);
  return deleted && undoable && !saveError;
}

/** Not while the person is at the button, nor after a failure. */
function useHideAfterAWhile({ undo }: Shell, { deleted, restoring, error, held }: DeletionUndo): void {
  useEffect(() => {
    if (!deleted || restoring || error || held) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let over = false;
    const start = (ms: number) => {
      if (!over) timer = setTimeout(() => undo.set({ deleted: undefined }), ms);
    };
    recommendedTimeout(SHOWN_MS).then(start, () => undefined); // unanswered, the toast stays
    return () => {
      over = true;
      clearTimeout(timer);
    };
  }, [undo, deleted, restoring, error, held]);
}
