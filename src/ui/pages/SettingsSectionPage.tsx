import { type ReactNode, useContext } from 'react';
import { AccessibleModal } from './AccessibleModal';
import { Editor } from './Editor';
import { PageGroups } from './PageGroups';
import { SettingsPanePresentation } from './pageContexts';

interface SettingsSectionPageProps {
  /** English source text. */
  readonly title: string;
  readonly onClose: () => void;
  /** While something that was begun here runs, the page stays. */
  readonly busy?: boolean;
  readonly children: ReactNode;
  /** A page above this one. It keeps what is typed in it while the window changes between one pane and two. */
  readonly above?: ReactNode;
}

/** The first page of a section: above the list, or in the pane beside it. */
export function SettingsSectionPage({ title, onClose, busy = false, children, above }: SettingsSectionPageProps) {
  const { inline = false, active = true } = useContext(SettingsPanePresentation) ?? {};
  return (
    <>
      <AccessibleModal visible presentationStyle="pageSheet" onRequestClose={onClose}>
        <Editor title={title} back closeDisabled={busy} onClose={inline ? undefined : onClose}>
          <PageGroups>{children}</PageGroups>
        </Editor>
      </AccessibleModal>
      {active ? <SettingsPanePresentation value={undefined}>{above}</SettingsPanePresentation> : null}
    </>
  );
}
