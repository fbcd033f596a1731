import type { ReactNode } from 'react';
import { languageDirection } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { useSharedStyles } from '../controls/useSharedStyles';
import { DirectionView } from '../layout/DirectionView';
import { FormScrollView } from './FormScrollView';
import { useSettingsPage } from './pageContexts';
import { SettingsLayout, useSettingsScrollInsets } from './SettingsLayout';
import { SheetHeader } from './SheetHeader';
import type { SaveAction } from './saveAction';
import { useNativeEditorHeader } from './useNativeEditorHeader';

interface EditorProps {
  /** English source text. */
  readonly title: string;
  readonly onClose: () => void;
  /** While saving: neither the button nor a gesture closes the editor. */
  readonly closeDisabled?: boolean;
  readonly back?: boolean;
  readonly backTestID?: string;
  readonly saveAction?: SaveAction | undefined;
  readonly scrollUnderTabBar?: boolean;
  /** The message that the editor shows at the top, empty when there is none. */
  readonly feedbackKey?: string;
  readonly children: ReactNode;
}

/** The frame of an editor: a header and scrolling content. */
export function Editor(props: EditorProps) {
  const { title, onClose, closeDisabled = false, saveAction, scrollUnderTabBar = true, feedbackKey } = props;
  const styles = useSharedStyles();
  const inPage = useSettingsPage() !== undefined;
  const scrollInsets = useSettingsScrollInsets(styles.modalContent);
  useNativeEditorHeader({ title: tr(title), busy: closeDisabled, saveAction, onClose });
  return (
    <SettingsLayout scrollUnderTabBar={scrollUnderTabBar} style={styles.safe}>
      <DirectionView direction={languageDirection(currentLanguage())} style={styles.flex}>
        {inPage ? null : (
          <SheetHeader
            title={tr(title)}
            onClose={onClose}
            disabled={closeDisabled}
            back={props.back ?? false}
            backTestID={props.backTestID}
            saveAction={saveAction}
          />
        )}
        <FormScrollView
          feedbackKey={feedbackKey}
          contentContainerStyle={[styles.modalContent, scrollUnderTabBar && scrollInsets]}
        >
          {props.children}
        </FormScrollView>
      </DirectionView>
    </SettingsLayout>
  );
}
