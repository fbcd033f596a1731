import { type ReactNode, useContext } from 'react';
import { AccessibleModal } from '../../ui/pages/AccessibleModal';
import { Editor } from '../../ui/pages/Editor';
import { SettingsPanePresentation } from '../../ui/pages/pageContexts';
import { PageGroups } from './PageGroups';

interface SettingsSectionPageProps {
  /** English source text. */
  readonly title: string;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/** A section without anything to save: a page above the list, or what the pane beside it holds. */
export function SettingsSectionPage({ title, onClose, children }: SettingsSectionPageProps) {
  const inline = useContext(SettingsPanePresentation)?.inline === true;
  return (
    <AccessibleModal visible presentationStyle="pageSheet" onRequestClose={onClose}>
      <Editor title={title} back onClose={inline ? undefined : onClose}>
        <PageGroups>{children}</PageGroups>
      </Editor>
    </AccessibleModal>
  );
}
