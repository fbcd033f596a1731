import { type ReactNode, useContext } from 'react';
import { AccessibleModal } from './AccessibleModal';
import { Editor } from './Editor';
import { PageGroups } from './PageGroups';
import { SettingsPanePresentation } from './pageContexts';
import type { SaveAction } from './saveAction';

interface SettingsSectionPageProps {
  /** English source text. */
  readonly title: string;
  readonly onClose: () => void;
  /** While something that was begun here runs, the page stays. */
  readonly busy?: boolean;
  /** While something on the page itself is edited. */
  readonly saveAction?: SaveAction | undefined;
  /** Why that cannot be saved, as English source text. */
  readonly error?: string;
  readonly children: ReactNode;
  /** A page above this one. It keeps what is typed in it while the window changes between one pane and two. */
  readonly above?: ReactNode;
}

/** The first page of a section: above the list, or in the pane beside it. */
export function SettingsSectionPage(props: SettingsSectionPageProps) {
  const { title, onClose, busy = false, saveAction, error = '', children, above } = props;
  const { inline = false, active = true } = useContext(SettingsPanePresentation) ?? {};
  return (
    <>
      <AccessibleModal visible presentationStyle="pageSheet" onRequestClose={onClose}>
        <Editor
          title={title}
          back
          closeDisabled={busy}
          onClose={inline ? undefined : onClose}
          saveAction={saveAction}
          feedbackKey={error}
        >
          <PageGroups>{children}</PageGroups>
        </Editor>
      </AccessibleModal>
      {active ? <SettingsPanePresentation value={undefined}>{above}</SettingsPanePresentation> : null}
    </>
  );
}
